import type { Read } from '../../shared/net/shapes';
import { flag, id, list, number, numberOr, orNull, record, text } from '../../shared/net/shapes';

/** A photo that somebody has entered. */
export const Entry = record({
  /** Of the member. */
  id,
  /** Of the photo; only a report names it. */
  id_vuzidirizo_user: text,
  pseudo: text,
  profile_img: text,
  photo: text,
  legend: text,
  dateFR: text,
  /** Once there are results. */
  rank: number,
  nbVotes: number,
});
export type Entry = Read<typeof Entry>;

/** What happens now: the last one is over (0 or 1), photos are taken, or votes given. */
export const phases = { photos: 2, votes: 3, results: 1, final: 0 };

export const Contest = record({
  statusVuzidirizo: numberOr(-1),
  /** Ready to be shown. */
  remainTime: text,
  lastVuzidirizoDate: text,
  dataUsers: list(Entry),
  theme: text,
  /** For whom the member has voted. */
  votedUser: orNull(Entry),
  nbVotes: number,
  isParticipate: flag,
});
export type Contest = Read<typeof Contest>;

export const FormerTheme = record({ dataVuzidirizoTheme: list(Entry) });

export const show = '/app/events/vuzidirizoShow.php';
export const act = '/app/events/vuzidirizoActions.php';

export const home = { path: show, fields: { action: 'loadHome' }, shape: Contest };
