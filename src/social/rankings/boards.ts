import type { Read } from '../../shared/net/shapes';
import { id, list, number, numberOrNull, oneOf, record, text } from '../../shared/net/shapes';
import type { PictureName } from '../../shared/ui/pictures/pictures';

export const Ranked = record({
  id: id,
  rank: text,
  pseudo: text,
  profile_img: text,
  profile_outline_color: numberOrNull,
  /** Which figure the row has. */
  type: oneOf(['contents', 'gigs', 'vov', 'fav', 'questions', 'topPolls'], null),
  contents: number,
  gigs: number,
  nbrDoublon: number,
  score: number,
});
export type Ranked = Read<typeof Ranked>;

export const Boards = record({
  usersContents: list(Ranked),
  usersGigs: list(Ranked),
  usersVov: list(Ranked),
  dataUsersFavorites: list(Ranked),
  dataUsersQuestions: list(Ranked),
  dataUsersTopPolls: list(Ranked),
});
export type Boards = Read<typeof Boards>;

interface Board {
  rows: keyof Boards;
  title: 'cat1' | 'cat2' | 'cat3' | 'cat4' | 'cat6' | 'cat7';
  icon: PictureName;
  color: string;
}

/** In the order of their pages. */
export const boards: readonly Board[] = [
  { rows: 'usersContents', title: 'cat1', icon: 'ranksBlank', color: 'rgb(255, 215, 89)' },
  { rows: 'usersGigs', title: 'cat2', icon: 'gigs', color: 'rgb(70, 194, 220)' },
  { rows: 'usersVov', title: 'cat3', icon: 'vov', color: 'rgb(64, 196, 84)' },
  { rows: 'dataUsersFavorites', title: 'cat4', icon: 'fav', color: 'rgb(255, 213, 67)' },
  { rows: 'dataUsersQuestions', title: 'cat6', icon: 'questionBlank', color: 'rgb(226, 69, 63)' },
  { rows: 'dataUsersTopPolls', title: 'cat7', icon: 'crown', color: 'rgb(250, 179, 52)' },
];

const signs = { vov: '👀', fav: '⭐', questions: '❓' };

/** The figure of a row, with the sign after it. */
export function figureOf({ type, contents, gigs, nbrDoublon, score }: Ranked): string {
  if (!type) return '';
  if (type === 'contents') return String(contents);
  if (type === 'gigs') return String(gigs);
  return type === 'topPolls' ? `${score} 👑` : `${nbrDoublon} ${signs[type]}`;
}
