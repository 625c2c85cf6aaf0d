import type { LineEvent, Step as AnyStep } from '../../../shared/ask/useParty';
import type { Party, Player } from '../records';
import type { Heard, Standing } from './events';

export const turnTime = 20;
export const mostTries = 11;
export const highest = 1000;
/** Milliseconds: both presented, a guess being shown, and so long somebody may be away. */
const introTime = 4000;
const shownTime = 1500;
const grace = 5000;
/** Seconds that the other's phone has on top, so that their last guess still arrives. */
const delay = 2;

/** Two look for a number in turns, as one of them sees it. */
export interface Game {
  party: Party;
  /** The member, by the id that they have in the room. */
  me: string;
  stage: 'intro' | 'play' | 'end';
  turn: string;
  /** Seconds left for it. */
  timer: number;
  /** Wrong guesses and turns that ran out, of both. */
  tries: number;
  /** What is left to search. */
  low: number;
  high: number;
  last: { by: string; number: number } | null;
  /** What was guessed last is being shown: nobody's turn. */
  isShowing: boolean;
  /** The member's guess is on its way. */
  sent: string | null;
  /** null: nobody has found it. */
  winner: string | null;
  /** Who has ended it by leaving. */
  left: string | null;
  isOtherAway: boolean;
  isConnected: boolean;
  /** The member knows how the party stands; else they ask, and nothing is guessed or decided. */
  isSure: boolean;
}

export function newGame(party: Party, me: string): Game {
  return {
    party,
    me,
    stage: 'intro',
    turn: party.idUser1,
    timer: turnTime,
    tries: 0,
    low: 1,
    high: highest,
    last: null,
    isShowing: false,
    sent: null,
    winner: null,
    left: null,
    isOtherAway: false,
    isConnected: false,
    isSure: false,
  };
}

/** How it stands is asked of the other one. A turn that runs out is told by nobody: their clocks may differ. */
export function goesOn(game: Game) {
  if (game.stage === 'end') return null;
  return { ask: ask(game), away: grace, patience: 2 * grace, quiet: (turnTime + 5) * 1000 };
}

const ask = (game: Game) => ({
  send: 'ZUZOZODOV_JUST_PRICE_ASK_INFOS_CURRENT_PARTY',
  data: { idUser: game.me, idElseUser: otherOf(game) },
});

export type GameEvent =
  | Heard
  | { type: 'start' }
  | { type: 'tick' }
  /** The member has typed it. */
  | { type: 'guess'; text: string }
  | { type: 'goOn' }
  /** Has the member's guess arrived? */
  | { type: 'wonder' }
  /** Whoever was away hasn't come back. */
  | { type: 'gone' };

export type GameAct =
  /** Tells the service who has won; null: nobody. */
  | { do: 'report'; winner: string | null }
  | { do: 'buzz'; time: number }
  | { do: 'say'; words: 'enterGoodNB' | 'skipped' | 'otherSkipped' | 'partyElseUserLeft' };

type Step = AnyStep<Game, GameEvent, GameAct>;

const tick = { after: 1000, tell: { type: 'tick' }, as: 'tick' } as const;
const begins = { after: introTime, tell: { type: 'start' }, as: 'start' } as const;

export const otherOf = ({ party, me }: Pick<Game, 'party' | 'me'>) =>
  me === party.idUser1 ? party.idUser2 : party.idUser1;

export const playerOf = ({ party: { infosUser1, infosUser2 } }: Game, id: string): Player =>
  id === infosUser1.idUser ? infosUser1 : infosUser2;

/** The party after something has happened. */
export function step(game: Game, event: GameEvent | LineEvent): Step {
  const { party, me, stage, turn, timer } = game;
  const other = otherOf(game);
  const isOver = stage === 'end';

  switch (event.type) {
    case 'start':
      if (stage !== 'intro') return [game];
      return game.isConnected ? [{ ...game, stage: 'play', isSure: true }, tick] : [game, begins];

    case 'tick': {
      if (stage !== 'play' || game.isShowing) return [game];
      const isOwn = turn === me;
      const hurry = isOwn && timer < 5 ? [{ do: 'buzz', time: 50 } as const] : [];
      if (timer > (isOwn ? 0 : -delay)) return [{ ...game, timer: timer - 1 }, tick, ...hurry];
      const words = isOwn ? 'skipped' : 'otherSkipped';
      return pass(game, isOwn ? other : me, [
        { do: 'buzz', time: 200 },
        { do: 'say', words },
      ]);
    }

    case 'guess': {
      if (stage !== 'play' || turn !== me || game.sent || game.isShowing) return [game];
      if (!game.isSure) return [game];
      const text = event.text.trim();
      const guess = /^\d+$/.test(text) ? Number(text) : 0;
      if (guess < 1 || guess > highest) return [game, { do: 'say', words: 'enterGoodNB' }];
      return tell({ ...game, sent: text });
    }
    // The line may hang.
    case 'wonder':
      return game.sent && !isOver ? [{ ...game, isSure: false }, { stop: 'tick' }] : [game];
    case 'guessed': {
      const { idUser: by, idUser1, idUser2, number } = event;
      const isThis = idUser1 === party.idUser1 && idUser2 === party.idUser2;
      if (isOver || !isThis || (by !== me && by !== other)) return [game];
      const next: Game = { ...game, stage: 'play', last: { by, number }, sent: null };
      if (number === party.number) {
        const report = by === me ? [{ do: 'report', winner: me } as const] : [];
        return [{ ...next, stage: 'end', winner: by }, { stop: 'all' }, ...report];
      }
      const isAbove = number > party.number;
      return [
        {
          ...next,
          turn: by,
          isShowing: true,
          low: isAbove ? game.low : Math.max(game.low, number),
          high: isAbove ? Math.min(game.high, number) : game.high,
        },
        { stop: 'tick' },
        { after: shownTime, tell: { type: 'goOn' }, as: 'shown' },
      ];
    }
    case 'goOn': {
      if (stage !== 'play' || !game.isShowing) return [game];
      return pass(game, turn === me ? other : me, turn === me ? [] : [{ do: 'buzz', time: 150 }]);
    }

    // Somebody is away
    case 'connected':
      return [{ ...game, isConnected: true }];
    case 'missed':
      return [
        { ...game, isConnected: false, isOtherAway: false },
        ...(stage === 'intro' ? [begins] : []),
      ];
    case 'over':
      if (isOver) return [game];
      if (event.why === 'unanswered') return step({ ...game, isOtherAway: true }, { type: 'gone' });
      return [{ ...game, stage: 'end', left: me }, { stop: 'all' }];
    case 'inactive':
      // Who asks them hears it from them, or doesn't.
      if (isOver || !game.isSure || event.idUser !== other) return [game];
      return [
        { ...game, isOtherAway: true },
        { after: grace, tell: { type: 'gone' }, as: 'gone' },
      ];
    case 'gone': {
      if (isOver || !game.isOtherAway) return [game];
      const next: Game = { ...game, stage: 'end', left: other };
      const told = { do: 'say', words: 'partyElseUserLeft' } as const;
      return [next, { stop: 'all' }, { do: 'report', winner: null }, told];
    }
    case 'asked': {
      if (event.idUser !== other || event.idElseUser !== me) return [game];
      const next = { ...game, isOtherAway: false };
      if (stage === 'intro') return [next, { stop: 'gone' }];
      const infosParty = {
        infosParty: party,
        timer: Math.max(0, timer),
        statusPage: isOver ? 2 : 1,
        lastNumber: game.last?.number ?? 0,
        lastUserPlayed: game.last?.by ?? 0,
        // A guess that is being shown has had its turn.
        userTurn: game.isShowing ? (turn === me ? other : me) : turn,
        tryNB: game.tries + Number(game.isShowing),
        minNb: game.low,
        maxNb: game.high,
        winnerID: game.winner,
      };
      const data = { idUser: me, idElseUser: other, infosParty };
      return [
        next,
        { stop: 'gone' },
        { send: 'ZUZOZODOV_JUST_PRICE_SENDED_INFOS_CURRENT_PARTY', data },
      ];
    }
    case 'standing': {
      if (isOver || event.idUser !== other || event.idElseUser !== me) return [game];
      const now = event.infosParty;
      if (now.statusPage === 2) {
        const next: Game = { ...take(game, now), stage: 'end', winner: now.winnerID };
        const report = { do: 'report', winner: next.winner } as const;
        return [next, { stop: 'all' }, ...(next.winner === other ? [] : [report])];
      }
      if (game.isSure) return [game];
      // Both were away, and this device knows more.
      const known = game.tries + Number(game.isShowing);
      const next: Game = {
        ...(now.tryNB < known ? game : take(game, now)),
        ...{ stage: 'play', isSure: true, isOtherAway: false },
      };
      const isMissing = game.sent !== null && next.turn === me && next.tries === known;
      return [
        ...(isMissing ? tell({ ...next, sent: game.sent }) : ([{ ...next, sent: null }] as const)),
        ...['start', 'gone'].map((stop) => ({ stop })),
        next.isShowing ? { after: 0, tell: { type: 'goOn' }, as: 'shown' } : tick,
      ];
    }

    default:
      return [game];
  }
}

/** The party as the other one has told it. */
const take = (game: Game, told: Standing): Game => ({
  ...game,
  turn: told.userTurn,
  timer: told.timer,
  tries: told.tryNB,
  low: told.minNb,
  high: told.maxNb,
  last:
    told.lastUserPlayed && told.lastNumber
      ? { by: told.lastUserPlayed, number: told.lastNumber }
      : null,
  isShowing: false,
});

/** Both hear it from the service, and judge it then. */
function tell(game: Game): Step {
  const { me, sent, party } = game;
  const { idUser1, idUser2 } = party;
  return [
    game,
    { send: 'zuzozodov_justprice_play', data: { idUser: me, idUser1, idUser2, number: sent } },
    { after: 5000, tell: { type: 'wonder' }, as: 'wonder' },
  ];
}

/** It is up to the next one, unless all tries are used up: then nobody pays. */
function pass(game: Game, to: string, acts: readonly GameAct[]): Step {
  const tries = game.tries + 1;
  const next: Game = {
    ...game,
    tries,
    turn: to,
    timer: turnTime,
    isShowing: false,
    sent: null,
  };
  if (tries < mostTries) return [next, tick, ...acts];
  return [{ ...next, stage: 'end' }, { stop: 'all' }, { do: 'report', winner: null }];
}
