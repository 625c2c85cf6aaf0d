import type { Language } from '../words/texts';

/** What two best friends may call themselves. The service keeps the French names. */
export const pairNames = {
  FR: [
    'Ami(e)',
    'En couple',
    'Famille',
    'Meilleur(e) ami(e)',
    'Crush',
    'SexFriend',
    'Bras droit',
    'Bae',
    'Animal de compagnie',
    'Acolyte',
  ],
  EN: [
    'Friend',
    'In a relationship',
    'Family',
    'Best friend',
    'Crush',
    'SexFriend',
    'Right hand',
    'Bae',
    'Pet',
    'Acolyte',
  ],
} as const;

/** The name of a pair, as the service keeps it, in the member's language. */
export function pairName(name: string, language: Language): string {
  const place = pairNames.FR.findIndex((each) => each === name);
  return pairNames[language][place] ?? name;
}
