import { games as all } from '../shared/ui/games';

/** The games that a room plays, by the key of their lobby; `parties`: where the service lists what is played. */
export const games = [
  { ...all.bac, key: 'bac', name: 'Baccalauréat', parties: 'datasPartiesBAC' },
  { ...all.president, key: 'president', name: 'Président', parties: 'datasPartiesPresident' },
  { ...all.veva, key: 'veva', parties: 'datasPartiesVeva' },
  { ...all.uno, key: 'uno', name: 'UNO', parties: 'datasPartiesUNO' },
  { ...all.quizz, key: 'quizz', name: 'Quizz', screen: 'QuizzCommunity', logo: 'quizzIconColored' },
  {
    ...all.vovuvoraded,
    key: 'vovuvoraded',
    name: 'Vovuvor Aded (2vs2)',
    parties: 'datasPartiesPyramid',
  },
] as const;
export type LiveGame = (typeof games)[number];

/** Those to which somebody may invite the whole room. */
export const openToRoom = [...games.map(({ key }) => key), 'blindtest'] as const;

/** Those whose parties the others of the room may watch. */
export const watchedGames = games.filter((game) => 'parties' in game);
export type WatchedGame = (typeof watchedGames)[number];
