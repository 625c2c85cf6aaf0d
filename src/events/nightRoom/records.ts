import { safeSong } from '../../shared/net/medias';
import type { Read, Shape } from '../../shared/net/shapes';
import { changed, flag, id, list, number, record, text, whole } from '../../shared/net/shapes';
import { session } from '../../shared/net/session';
import { toldBalance } from '../../shared/state/balance';
import { fromService } from '../../shared/state/mergeMessages';
import type { WrittenHere } from '../../shared/state/mergeMessages';
import { DataSong } from '../../shared/state/records';

/**
 * Somebody as the room knows them. Who hides has a name and an id of the room alone, and no picture:
 * nothing that is sent about them leads to their account.
 */
const Side = record({ id_user: id, pseudo: text, profileImg: text, anonymous: flag });
export type Side = Read<typeof Side>;

/** What two play for: a whole number above 0, or the record can't be read. */
const stake: Shape<number> = changed(number, (gigs) =>
  Number.isInteger(gigs) && gigs > 0 ? gigs : undefined,
) as Shape<number>;

/** Who has won what from whom, and which challenge that has ended. */
const Result = record({
  id_user_launch: id,
  idUserWinner: id,
  gigs: stake,
  idDuel: id,
  userWinInfos: Side,
  userLoseInfos: Side,
});
export type Result = Read<typeof Result>;

/** A message, a challenge or a result. */
export const ToldLine = record({
  ...Side.entries,
  id,
  type: text,
  message: text,
  date: text,
  /** Others have read it. */
  seen: flag,
});
export type ToldLine = Read<typeof ToldLine>;
export type NightMessage = ToldLine & WrittenHere;

/** Whether somebody has accepted it. */
const Challenge = record({ statusDuel: flag });

const results = ['finishDuel', 'finishJustPrice'];

/** A line with what it changes besides. Results that have been there before have their words alone. */
export const Line: Shape<NightMessage & { result: Result | null; isPlayed?: boolean }> = (
  value,
) => {
  const line = ToldLine(value);
  const isPlayed = Challenge(value)?.statusDuel;
  const result = line && results.includes(line.type) ? Result(value) : undefined;
  return line && { ...line, ...fromService, result: result ?? null, isPlayed };
};
export type Line = Read<typeof Line>;

export const Rank = record({
  id_user: id,
  pseudo: text,
  profile_img: text,
  anonymous: flag,
  gigs_won: number,
});
export type Rank = Read<typeof Rank>;

/** Under which name the member is in the room; under their own id, unless another one is told. */
export const Self = changed(
  record({ idUser: text, userPseudo: text, isAnonymous: flag }),
  ({ idUser, userPseudo: pseudo, isAnonymous: isHidden }) => ({
    id: idUser || session.idUserSession,
    pseudo,
    isHidden,
  }),
);
export type Self = Read<typeof Self>;

export const RoomPage = record({
  userGigs: toldBalance,
  /** The member has come in already. */
  statusPage: flag,
  dataMessages: list(Line),
  lastContentID: number,
  dataUsers: list(Rank),
});

export const Song = record({
  idUser: id,
  pseudoUser: text,
  profileImg: text,
  isAnonymous: flag,
  /** Every phone in the room fetches it by itself. */
  song: changed(DataSong, (song) => {
    const safe = { ...song, preview_url: safeSong(song.preview_url), album: safeSong(song.album) };
    return safe.preview_url ? safe : undefined;
  }) as Shape<DataSong>,
});
export type Song = Read<typeof Song>;

export const Launched = record({ lastInsertID: id, lastInsertIDMsg: id });

export const DuelResult = record({
  gigs: stake,
  idUserWinner: id,
  pseudoElseUser: text,
  profileImg: text,
  isAnonymous: flag,
  insertID: id,
});
export type DuelResult = Read<typeof DuelResult>;

const Player = record({ idUser: id, pseudo: text, profileImg: text, isAnonymous: flag });
export type Player = Read<typeof Player>;

/**
 * Two who look for a number; the first one begins. It goes on to the other's phone as the service gave it:
 * earlier versions know who hides by a 1 alone.
 */
export const Party = whole(
  record({
    idJustPrice: id,
    idUser1: id,
    idUser2: id,
    infosUser1: Player,
    infosUser2: Player,
    gigs: stake,
    number,
  }),
);
export type Party = Read<typeof Party>;

export const path = {
  show: '/app/events/ZuzozOdovShow.php',
  actions: '/app/events/ZuzozOdovActions.php',
};
