import { locale } from '../../platform/device';
import type { Language } from '../../shared/words/texts';

/** Until a member's own language is known: French on a French device, else English. */
export function deviceLanguage(): Language {
  return locale().language.toUpperCase().startsWith('FR') ? 'FR' : 'EN';
}
