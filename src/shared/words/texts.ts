import { createContext, use } from 'react';
import { getState } from '../state/store';

export type Language = 'FR' | 'EN';

/** One section of the app's texts. The English side must have the keys of the French one. */
export interface Section<Key extends string> {
  FR: Record<Key, string>;
  EN: Record<Key, string>;
}

export function section<const French extends Record<string, string>>(
  FR: French,
  EN: { [Key in keyof French]: string },
): Section<keyof French & string> {
  const kept = Object.entries(FR).map(([key, text]) => [key, unbroken(text)]);
  return { FR: Object.fromEntries(kept) as typeof FR, EN };
}

/** In French these signs have a space before them, and stay with their word when a line ends. */
export function unbroken(text: string): string {
  return text.replace(/ (?=[?!:;»])/g, '\u00a0').replace(/« /g, '«\u00a0');
}

/** « Ceci », in English “this”: somebody's own words among the app's. */
export function quoted(text: string, language: Language): string {
  return language === 'FR' ? `«\u00a0${text}\u00a0»` : `“${text}”`;
}

/** The member's; where nobody is signed in, that of the device, or the one just picked. */
export const LanguageContext = createContext<Language>('FR');

export function useLanguage(): Language {
  return use(LanguageContext);
}

export function useTexts<Key extends string>(texts: Section<Key>): Record<Key, string> {
  return texts[useLanguage()];
}

/** For a signed-in member, where nothing is being drawn: the answer to a tap. */
export function textsNow<Key extends string>(texts: Section<Key>): Record<Key, string> {
  return texts[languageNow()];
}

export function languageNow(): Language {
  return getState().profileUpdate.userInfos.lang === 'EN' ? 'EN' : 'FR';
}
