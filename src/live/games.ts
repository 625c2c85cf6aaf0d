/** The games that a room plays, by the key of their lobby; `parties`: where the service lists what is played. */
export const games = [
  {
    key: 'bac',
    screen: 'Baccalaureat',
    name: 'Baccalauréat',
    logo: 'bac',
    parties: 'datasPartiesBAC',
  },
  {
    key: 'president',
    screen: 'President',
    name: 'Président',
    logo: 'Tovregame/president/logo',
    parties: 'datasPartiesPresident',
  },
  {
    key: 'veva',
    screen: 'Veva',
    name: 'Veva',
    logo: 'Tovregame/veva/logo',
    parties: 'datasPartiesVeva',
  },
  {
    key: 'uno',
    screen: 'Uno',
    name: 'UNO',
    logo: 'Tovregame/uno/logo',
    parties: 'datasPartiesUNO',
  },
  { key: 'quizz', screen: 'QuizzCommunity', name: 'Quizz', logo: 'quizzIconColored' },
  {
    key: 'vovuvoraded',
    screen: 'VovuvorAded',
    name: 'Vovuvor Aded (2vs2)',
    logo: 'Tovregame/vovuvor_aded/pyramide-azteque',
    parties: 'datasPartiesPyramid',
  },
] as const;
export type LiveGame = (typeof games)[number];

/** Those whose parties the others of the room may watch. */
export const watchedGames = games.filter((game) => 'parties' in game);
export type WatchedGame = (typeof watchedGames)[number];
