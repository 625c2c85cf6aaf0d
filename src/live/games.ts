/** The games that a room plays, by the key of their lobby. */
export const games = [
  { key: 'bac', screen: 'Baccalaureat', name: 'Baccalauréat', logo: 'bac' },
  { key: 'president', screen: 'President', name: 'Président', logo: 'Tovregame/president/logo' },
  { key: 'veva', screen: 'Veva', name: 'Veva', logo: 'Tovregame/veva/logo' },
  { key: 'uno', screen: 'Uno', name: 'UNO', logo: 'Tovregame/uno/logo' },
  { key: 'quizz', screen: 'QuizzCommunity', name: 'Quizz', logo: 'quizzIconColored' },
  {
    key: 'vovuvoraded',
    screen: 'VovuvorAded',
    name: 'Vovuvor Aded (2vs2)',
    logo: 'Tovregame/vovuvor_aded/pyramide-azteque',
  },
] as const;
export type LiveGame = (typeof games)[number];
