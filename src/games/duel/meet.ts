import { sendAway } from '../../shared/ask/lobby';
import { isSameMark } from '../../shared/net/shapes';
import { noChat } from '../frame/chat';
import { noEmojis } from '../frame/emojis';
import type { Player } from '../handOver';
import { launchOf } from '../launch';
import type { Duel, DuelEffect, DuelEvent, DuelRules, DuelStep } from './game';

/** How often a friend is called, every two seconds, before they are given up. */
const callsToFriend = 15;
/** In any case. */
const friendGivenUp = { after: 40_000, tell: { type: 'unheard' }, as: 'unheard' } as const;

const nobody: Player = { idUser: '', pseudo: '', profileImg: '' };

/** Before a party, and once the member has turned to something else. */
export function noParty<Board>({ empty, time }: { empty: Board; time: number }) {
  return {
    met: null,
    isOpening: false,
    partyID: '',
    other: nobody,
    userStartToPlay: '',
    turn: null,
    timer: time,
    board: empty,
    moves: 0,
    isMoving: false,
    sent: [],
    result: null,
    isSure: true,
    missedAt: null,
    awaySince: null,
    late: null,
    isHeard: false,
    otherIs: 'here' as const,
    figures: null,
    emojis: noEmojis,
    chat: noChat,
  };
}

/** How two members come to a party: strangers by the service, friends by their lobby. */
export function meet<Board, Move extends object>(
  game: DuelRules<Board, Move>,
  duel: Duel<Board>,
  event: NoInfer<DuelEvent<Board, Move>>,
): DuelStep<Board, Move> {
  const { me, stage, friend, met, partyID, other } = duel;
  const card = { idUser: me.idUser, pseudoUser: me.pseudo, profileImg: me.profileImg };
  const name = (event: string) => `${game.prefix}_${event}`;
  const isSearching = stage === 'search';
  const isFree = isSearching && !friend && !partyID && !duel.isOpening;
  const queue = (after: number): DuelEffect<Board, Move> => ({
    after,
    tell: { type: 'queue' },
    as: 'queue',
  });

  switch (event.type) {
    case 'loaded': {
      const next = { ...duel, hasPenality: event.hasPenality, launchInstantly: false };
      if (stage !== 'home' || !(friend || duel.launchInstantly)) return [next];
      return [next, { after: 500, tell: { type: 'find', atOnce: true }, as: 'queue' }];
    }

    case 'find': {
      if (stage !== 'home') return [duel];
      if (!friend && duel.hasPenality) return [duel, { do: 'say', words: 'hasPenality' }];
      const next: Duel<Board> = { ...duel, ...noParty(game), stage: 'search' };
      if (friend) {
        return [next, friendGivenUp, ...(friend.isGuest ? [] : [open(1000)])];
      }
      return [
        next,
        queue(event.atOnce ? 100 : 3000),
        { after: 6000, tell: { type: 'alone' }, as: 'alone' },
      ];
    }

    // Strangers
    case 'queue':
      return isFree
        ? [duel, { send: name('SET_NEW_PLAYER_LOBBY'), data: card, anew: true }]
        : [duel];
    case 'alone':
      if (!isFree || met || game.isEvent) return [duel];
      return [duel, { do: 'say', words: 'notificationParty' }, ...notice(game, duel, 'add')];
    case 'PLAYS_ELSEWHERE':
      if (!isSearching) return [duel];
      return [goHome(game, duel), { stop: 'all' }, { do: 'say', words: 'playsElsewhere' }];
    case 'RECEIVE_PLAYER_TO_PLAY': {
      const { idUser, idElseUser } = event;
      if (!isFree || ![idUser, idElseUser].includes(me.idUser)) return [duel];
      const accepts = idUser === me.idUser;
      const ready = { idUser, idElseUser, dataUser: card };
      return [
        { ...duel, met: accepts ? idElseUser : idUser },
        // Unless a party comes of it.
        queue(5000),
        ...(accepts ? [{ send: name('SEND_READY_TO_PLAY'), bare: ready }] : []),
      ];
    }
    case 'ASK_TO_PLAY':
      if (!isFree || event.idElseUser !== met) return [duel];
      return [
        { ...duel, isOpening: true },
        { do: 'open', other: { ...event.dataUser, idUser: met }, hasInvited: false },
      ];

    // A party is opened on one device, which calls the other until it answers.
    case 'open':
      if (!isSearching || !friend || partyID) return [duel];
      return [
        { ...duel, isOpening: true },
        { do: 'open', other: friend, hasInvited: true },
      ];
    case 'unopened':
      if (!isSearching || partyID) return [duel];
      if (!friend) return [{ ...duel, isOpening: false }, queue(2000)];
      return event.isRefused ? turnBack(game, duel, 'errorOccured') : [duel, open(2000)];
    case 'opened': {
      // Whoever was away meanwhile may have opened it twice: the first one counts.
      if (!isSearching || partyID) return [duel];
      const { other } = event;
      const board = event.board ?? duel.board;
      const next = { ...duel, isOpening: false, partyID: event.partyID, other, board };
      return meet(game, next, { type: 'call', again: friend ? callsToFriend : 4 });
    }
    case 'call': {
      if (!isSearching || !partyID) return [duel];
      if (event.again === 0) return meet(game, duel, { type: 'unheard' });
      const pair = { idUserSend: me.idUser, partyID };
      const about = {
        newVersion: 1,
        pseudoUser: me.pseudo,
        profileImg: me.profileImg,
        withFriend: !!friend,
        ...game.draws?.tell(duel.board),
      };
      const next = { type: 'call', again: event.again - 1 } as const;
      return [
        duel,
        { send: name('set_party'), data: { ...pair, idElseUser: other.idUser, ...about } },
        { send: name('send_user_is_active'), data: { ...pair, idUserReceive: other.idUser } },
        { after: 2000, tell: next, as: 'call' },
      ];
    }
    case 'lobbyAsked': {
      const isHost = friend && !friend.isGuest && event.to === me.idUser;
      if (!isHost || stage === 'end') return [duel];
      // By now their host plays with somebody else.
      if (event.from !== friend.idUser) return [duel, sendAway(me.idUser, event.from)];
      if (stage !== 'home' && !isSearching) return [duel];
      const players = [me, friend].map(({ idUser, pseudo, profileImg }) => ({
        ...{ idUser, pseudo, profileImg },
        ...{ isPresent: true, team: '' },
      }));
      // They have as much time to come as if they had heard it at first.
      const [next, ...calls] = meet(game, duel, { type: 'call', again: callsToFriend });
      return [next, launchOf(me.idUser, game.key, players), friendGivenUp, ...calls];
    }
    case 'unheard':
      if (!isSearching) return [duel];
      if (friend) return turnBack(game, duel, 'interrompedParty');
      return [{ ...duel, ...noParty(game) }, queue(0)];
    case 'DELETE_PLAYER': {
      const isFriend = event.idUser === friend?.idUser && event.idElseUser === me.idUser;
      return isSearching && isFriend ? turnBack(game, duel, 'interrompedParty') : [duel];
    }

    case 'set_party': {
      const { idUserSend: idUser, idElseUser, pseudoUser: pseudo, profileImg } = event;
      const isExpected = idUser === (friend ? friend.idUser : met) && !partyID;
      // An earlier version of the app says it once, also while the guest's home is still loading.
      const mayBegin = isSearching || (stage === 'home' && !!friend);
      if (!mayBegin || idElseUser !== me.idUser || !isExpected) return [duel];
      const { partyID: opened, board } = event;
      const next = {
        ...duel,
        partyID: opened,
        other: { idUser, pseudo, profileImg },
        board: board ?? duel.board,
      };
      const asked = { partyID: opened, idUserSend: me.idUser, idUserReceive: idUser };
      return [
        ...present(game, next, me.idUser),
        { send: name('send_user_is_active'), data: asked },
        { after: 5000, tell: { type: 'unheard' }, as: 'unheard' },
      ];
    }
    case 'send_user_is_active':
    case 'confirm_user_is_active': {
      const isOurs = isSameMark(event.partyID, partyID) && event.idUserSend === other.idUser;
      if (!isOurs || event.idUserReceive !== me.idUser || stage === 'end') return [duel];
      const answer = { partyID, idUserSend: me.idUser, idUserReceive: other.idUser };
      const answers =
        event.type === 'send_user_is_active'
          ? [{ send: name('confirm_user_is_active'), data: answer }]
          : [];
      if (!isSearching) return [duel, { stop: 'unheard' }, ...answers];
      return [...present(game, duel, other.idUser), ...answers];
    }

    default:
      return [duel];
  }
}

/** Both are there: whoever didn't open the party begins. */
function present<Board, Move extends object>(
  game: DuelRules<Board, Move>,
  duel: Duel<Board>,
  first: string,
): DuelStep<Board, Move> {
  return [
    { ...duel, stage: 'versus', userStartToPlay: first, turn: game.turn ?? first },
    ...['queue', 'alone', 'call', 'unheard'].map((stop) => ({ stop })),
    ...notice(game, duel, 'delete'),
    ...(game.isEvent ? [{ do: 'vibrate', time: 200 } as const] : []),
    // Earlier versions hear no move before that.
    { after: game.isEvent ? 4000 : 4500, tell: { type: 'start' }, as: 'start' },
  ];
}

const open = (after: number) => ({ after, tell: { type: 'open' }, as: 'open' }) as const;

/** Whoever was away while their friend waited for them has as much time as at first. */
export function meetAgain<Board, Move extends object>(
  game: DuelRules<Board, Move>,
  duel: Duel<Board>,
): DuelStep<Board, Move> {
  if (duel.friend?.isGuest) return [duel, friendGivenUp];
  if (!duel.partyID) return [duel, friendGivenUp, open(1000)];
  const [next, ...calls] = meet(game, duel, { type: 'call', again: callsToFriend });
  return [next, friendGivenUp, ...calls];
}

/** Friends don't come together: neither waits any longer. */
function turnBack<Board, Move extends object>(
  game: DuelRules<Board, Move>,
  duel: Duel<Board>,
  words: 'errorOccured' | 'interrompedParty',
): DuelStep<Board, Move> {
  return [goHome(game, duel), { stop: 'all' }, goodbye(game, duel), { do: 'say', words }];
}

/**
 * The member leaves the queue, and a friend who is on the way to them hears of it; or they leave this very
 * party: on another phone of theirs they may play a new one.
 */
export function goodbye<Board>(
  { prefix }: { prefix: string },
  { me: { idUser }, stage, friend, partyID }: Duel<Board>,
  more = {},
) {
  const about = stage === 'search' ? { idElseUser: friend?.idUser } : partyID && { partyID };
  return { send: `${prefix}_DELETE_PLAYER`, data: { idUser, ...about, ...more } };
}

export function goHome<Board>(
  game: { empty: Board; time: number },
  duel: Duel<Board>,
): Duel<Board> {
  return { ...duel, ...noParty(game), stage: 'home', friend: null };
}

/** Others learn that the member waits alone for an opponent, or no longer. */
export function notice<Board>(
  { key, isEvent }: { key: string; isEvent?: true },
  { me: { idUser, pseudo, profileImg, nom } }: Duel<Board>,
  type: 'add' | 'delete',
) {
  const data = { idUser, type, game: key, profileImg, pseudo, nom };
  return isEvent ? [] : [{ send: 'tovregame_user_search_party', data }];
}
