import type { Effect, LineEvent, Step as AnyStep } from '../../shared/ask/useParty';
import type { Read } from '../../shared/net/shapes';
import type { Heard } from './events';
import type {
  Line,
  Party as PartyRecord,
  Rank,
  Result,
  Self,
  Side,
  RoomPage,
  Song,
} from './records';

/** The night room as the member sees it. What is written there stands in `chat.ts`. */
export interface Room {
  /** null before it has been loaded. */
  me: Self | null;
  /** Why it couldn't be loaded; `code` 0: there was no answer. */
  failure: { code: number; error: string } | null;
  isInside: boolean;
  /**
   * The room is shown as it stands: nothing was missed, or the service has told it since. Before it
   * has been loaded: there is a line by which the member can be announced.
   */
  isSure: boolean;
  /** It has just been told anew: a note says so for a moment. */
  isBack: boolean;
  online: readonly string[];
  /** Open ones, newest first. */
  challenges: readonly Line[];
  /** Challenges that are over: a list that was asked for before still holds them. */
  ended: readonly string[];
  ranks: readonly Rank[];
  /** The results that the ranking has: all up to the first id, and these besides. */
  counted: readonly [upTo: number, ...ids: string[]];
  song: Song | null;
  /** The just-price challenge that the member has accepted, until its party begins. */
  accepted: string | null;
  /** The one that they have opened: it may be over for all others before they hear who has accepted it. */
  opened: string | null;
}

/** The page with which it opens comes by itself. */
export const goesOn = ({ me }: Room) => me && { ask: { do: 'load' } as const };

/** With this code the service refuses all that is asked of a room that is closed. */
export const closed = 251;

export const empty: Room = {
  me: null,
  failure: null,
  isInside: false,
  isSure: false,
  isBack: false,
  online: [],
  challenges: [],
  ended: [],
  ranks: [],
  counted: [0],
  song: null,
  accepted: null,
  opened: null,
};

export type RoomEvent =
  | Heard
  | { type: 'open' }
  /** `known`: the newest line that was shown when the page was asked for. */
  | { type: 'loaded'; me: Self; page: Read<typeof RoomPage>; known?: number }
  | { type: 'unloaded'; failure: NonNullable<Room['failure']> }
  | { type: 'entered'; me: Self }
  | { type: 'launched'; line: Line }
  /** The member has accepted a duel, and this is its result. */
  | { type: 'fought'; line: Line }
  /** The member has accepted a just price, by the id of its challenge. */
  | { type: 'accepts'; partyID: string }
  | { type: 'late' }
  /** Somebody else was faster. */
  | { type: 'taken'; line: string }
  | { type: 'begun'; party: PartyRecord }
  /** The member has paid for a song that all are to hear. */
  | { type: 'plays'; song: Song }
  /** What the team has deleted since then, nobody tells. */
  | { type: 'outdated' }
  | { type: 'settled' }
  | { type: 'songOver' };

export type RoomAct =
  /** Asks for all that stands there, and for the balance. */
  | { do: 'load' }
  | { do: 'show'; me: Self; lines: readonly Line[]; since?: number }
  /** Somebody has accepted the member's just price. */
  | { do: 'begin'; partyID: string; idElseUser: string }
  | { do: 'play'; party: PartyRecord; me: string }
  /** Nobody can take that just price any more. */
  | { do: 'withdraw'; partyID: string }
  | { do: 'say'; words: 'partyUnavailable' };

type Step = AnyStep<Room, RoomEvent, RoomAct>;
type RoomEffect = Effect<RoomEvent, RoomAct>;

/** To all who have the room open. */
const say = (id: string, data: object) => ({ send: 'ZuzozOdov', bare: { id, data } });

const isChallenge = ({ type }: Pick<Line, 'type'>) =>
  type === 'launchDuel' || type === 'launchJustPrice';

const isPriceOf =
  (member: string | undefined) =>
  ({ type, id_user }: Line): boolean =>
    type === 'launchJustPrice' && id_user === member;

/** Duels are counted apart: one of them may bear the same number. */
export const isPrice =
  (partyID: string | null) =>
  ({ type, message }: Line): boolean =>
    type === 'launchJustPrice' && message === partyID;

/** While the member's own just price waits, they stay in the room. */
export const waits = ({ me, challenges }: Room): boolean => challenges.some(isPriceOf(me?.id));

/** The room after something has happened. */
export function step(room: Room, event: RoomEvent | LineEvent): Step {
  const { me, challenges } = room;

  switch (event.type) {
    case 'open':
      return [{ ...room, failure: null }, { do: 'load' }];
    case 'loaded': {
      const { dataMessages, dataUsers, statusPage, lastContentID } = event.page;
      // What was the last and is gone, the service doesn't count any more.
      const upTo = Math.max(lastContentID, event.known ?? 0);
      const isNewer = (id: string) => Number(id) > upTo;
      const isListed = (id: string) => dataMessages.some((line) => line.id === id);
      const newer = challenges.filter(({ id }) => isNewer(id) && !isListed(id));
      const open = dataMessages.filter(
        (line) => isChallenge(line) && !room.ended.includes(line.id),
      );
      const [, ...counted] = room.counted;
      const isBack = !room.isSure && me !== null;
      const next: Room = {
        ...room,
        me: event.me,
        failure: null,
        isInside: statusPage,
        challenges: [...newer, ...open],
        ranks: dataUsers,
        counted: [upTo],
        isSure: room.isSure || isBack,
        isBack,
        opened: open.find(isPriceOf(event.me.id))?.message ?? room.opened,
      };
      const lines = dataMessages.filter((line) => !isChallenge(line));
      const show = { do: 'show', me: event.me, lines, since: upTo } as const;
      const effects: RoomEffect[] = [
        show,
        { after: 60_000, tell: { type: 'outdated' }, as: 'outdated' },
      ];
      // Once for each line, as the service may count them; inside they may go by another id.
      const isNew = me ? event.me.id !== me.id : room.isSure;
      if (isNew) effects.push(connect(event.me));
      if (isBack) effects.push({ after: 1700, tell: { type: 'settled' }, as: 'line' });
      // It lacks something that has been heard already.
      if (counted.some(isNewer)) effects.push({ do: 'load' });
      return [next, ...effects];
    }
    case 'unloaded':
      // A refusal is an answer as well. Of a room that was never shown nothing was missed.
      return [
        { ...room, failure: event.failure, isSure: me ? event.failure.code !== 0 : room.isSure },
      ];
    case 'outdated':
      return [room, { do: 'load' }];
    case 'settled':
      return [{ ...room, isBack: false }];
    case 'entered':
      return [
        { ...room, me: event.me, isInside: true },
        ...(event.me.id === me?.id ? [] : [connect(event.me)]),
      ];

    case 'connected':
      // What was told before is lost.
      if (me) return [{ ...room, isSure: false }, connect(me)];
      // What the line before has kept from coming may come by this one.
      if (room.failure?.code === 0) return [{ ...room, isSure: true }, { do: 'load' }];
      return [{ ...room, isSure: true }];
    case 'missed': {
      // The service ends it with the line; if not, it comes back with the page.
      const isOwn = isPriceOf(me?.id);
      const left = challenges.filter((line) => !isOwn(line));
      return [{ ...room, challenges: left, accepted: null, opened: null }];
    }
    case 'away':
      return [{ ...room, song: null }, { stop: 'outdated' }];

    case 'online':
      return [{ ...room, online: event.dataUsers }];
    case 'offline':
      return [{ ...room, online: room.online.filter((other) => other !== event.idUser) }];

    case 'launched': {
      const { line } = event;
      const told = tell(line);
      if (line.type === 'launchDuel') return [withChallenge(room, line), told];
      const { id_user: idUser, message: partyID } = line;
      const party = { idUser, partyID, locked: false, idElseUser: null, isReady: false };
      const next = { ...withChallenge(room, line), opened: partyID };
      return [next, told, say('zuzozodov_launchjustprice', party)];
    }
    case 'fought':
      return [...step(room, { type: 'line', idUser: event.line }), tell(event.line)];
    case 'line': {
      const { idUser: line } = event;
      if (isChallenge(line)) return [withChallenge(room, line)];
      // What comes before the room has been loaded comes with it, or is asked for then.
      if (!me) return [{ ...room, counted: [...room.counted, line.id] }];
      const show = { do: 'show', me, lines: [line] } as const;
      const { result } = line;
      if (!result) return [room, show];
      const [upTo, ...ids] = room.counted;
      if (Number(line.id) <= upTo || ids.includes(line.id)) return [room, show];
      const next: Room = {
        ...room,
        ...settled(room, line.type, result),
        counted: [upTo, ...ids, line.id],
      };
      const sides = [result.userWinInfos.id_user, result.userLoseInfos.id_user];
      // What the member has now, the service alone knows.
      return sides.includes(me.id) ? [next, show, { do: 'load' }] : [next, show];
    }
    case 'taken':
      return [{ ...room, ...without(room, ({ id }) => id === event.line) }];
    case 'withdrawn':
      return [
        { ...room, ...without(room, isPriceOf(event.idUser)) },
        { do: 'withdraw', partyID: event.partyID },
      ];

    case 'accepts': {
      const { partyID } = event;
      if (!me || room.accepted) return [room];
      return [
        { ...room, accepted: partyID },
        say('zuzozodov_acceptjustprice', { idUser: me.id, partyID }),
        { after: 10_000, tell: { type: 'late' }, as: 'accepted' },
      ];
    }
    case 'unavailable':
    case 'late': {
      if (!room.accepted) return [room];
      // Whoever has got it may hear of those who came too late.
      const isMeant =
        event.type === 'late' || (event.idUser === me?.id && event.partyID === room.accepted);
      if (!isMeant) return [room];
      const isGone = isPrice(room.accepted);
      const left = challenges.filter((line) => !isGone(line));
      const next = { ...room, accepted: null, challenges: left };
      return [next, { stop: 'accepted' }, { do: 'say', words: 'partyUnavailable' }];
    }
    case 'opponent': {
      const { idUser, idElseUser, partyID } = event;
      if (idUser !== me?.id || partyID !== room.opened) return [room];
      return [room, { do: 'begin', partyID, idElseUser }];
    }
    case 'begun': {
      const playing = { idUser: me?.id, infosParty: event.party };
      return [room, say('zuzozodov_playjustprice', playing)];
    }
    case 'party': {
      const { infosParty: party } = event;
      if (!me || ![party.idUser1, party.idUser2].includes(me.id)) return [room];
      // The service lists it as long as they play.
      const over = without(room, isPrice(party.idJustPrice));
      const next = { ...room, ...over, accepted: null, opened: null, song: null };
      return [next, { stop: 'accepted' }, { do: 'play', party, me: me.id }];
    }

    case 'plays': {
      // Earlier versions know who hides by a 1 alone.
      const song = { ...event.song, isAnonymous: Number(event.song.isAnonymous) };
      return [room, say('zuzozodov_song', song)];
    }
    case 'song': {
      const { type: _, ...song } = event;
      // At the door nobody hears it: it would begin when they come in, long after the others have heard it.
      return [room.isInside ? { ...room, song } : room];
    }
    case 'songOver':
      return [{ ...room, song: null }];

    default:
      return [room];
  }
}

const connect = ({ id: idUser }: Self) => say('zuzozodov_connect', { idUser });

function withChallenge(room: Room, line: Line): Room {
  const isKnown = room.challenges.some(({ id }) => id === line.id);
  return isKnown ? room : { ...room, challenges: [line, ...room.challenges] };
}

const without = ({ challenges, ended }: Room, isOver: (line: Line) => boolean) => ({
  challenges: challenges.filter((line) => !isOver(line)),
  ended: [...ended, ...challenges.filter(isOver).map(({ id }) => id)],
});

/** Ends the challenge, and moves the stake in the ranking. */
function settled(
  room: Room,
  type: string,
  { idDuel, gigs, userWinInfos, userLoseInfos }: Result,
): Partial<Room> {
  const isOver =
    type === 'finishDuel'
      ? (line: Line) => line.type === 'launchDuel' && line.id === idDuel
      : isPrice(idDuel);
  return {
    ...without(room, isOver),
    ranks: moved(moved(room.ranks, userWinInfos, gigs), userLoseInfos, -gigs),
  };
}

function moved(ranks: readonly Rank[], { profileImg, ...side }: Side, by: number): Rank[] {
  const isKnown = ranks.some(({ id_user }) => id_user === side.id_user);
  return isKnown
    ? ranks.map((rank) =>
        rank.id_user === side.id_user ? { ...rank, gigs_won: rank.gigs_won + by } : rank,
      )
    : [...ranks, { ...side, profile_img: profileImg, gigs_won: by }];
}

/**
 * A line as the others in the room hear of it: earlier versions look for its number as one, and the sheet
 * of a challenge knows who hides by a 1 alone.
 */
export function tell({ result, ...line }: Line) {
  const { id_user, pseudo, profileImg, type, message, date } = line;
  const [id, anonymous] = [Number(line.id), Number(line.anonymous)];
  const told = { id, id_user, pseudo, profileImg, anonymous, type, message, date };
  const ended = type === 'finishDuel' && { idDuel: Number(result?.idDuel) };
  const idUser = {
    ...told,
    hiddenDate: true,
    messageWaiting: false,
    status: 1,
    ...result,
    ...ended,
  };
  return say('zuzozodov_messageReceived', { idUser });
}
