import { useEffect } from 'react';
import { namePageLanguage } from '../../platform/pageLanguage';
import { useLanguage } from '../words/texts';

/** Tells the browser the language of what is drawn beside it. */
export function PageLanguage() {
  const language = useLanguage();
  useEffect(() => namePageLanguage(language.toLowerCase()), [language]);
  return null;
}
