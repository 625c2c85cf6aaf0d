import { locale } from '../../platform/device';
import type { Language } from '../../app/ui/texts';

/** Until a member's own language is known: French on a French device, else English. */
export function deviceLanguage(): Language {
  return locale().language.toUpperCase().startsWith('FR') ? 'FR' : 'EN';
}
