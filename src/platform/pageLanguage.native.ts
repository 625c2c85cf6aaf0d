export function namePageLanguage(_language: string): void {}
