/** Browsers read aloud, break words and offer translations by the language that a page names. */
export function namePageLanguage(language: string): void {
  document.documentElement.lang = language;
}
