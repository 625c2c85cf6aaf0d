import type { LineEvent, Step as AnyStep } from '../../../shared/ask/useParty';
import type { Party } from '../records';
import type { Heard } from './events';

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
  isSent: boolean;
  /** null: nobody has found it. */
  winner: string | null;
  /** Who has ended it by leaving. */
  left: string | null;
  isOtherAway: boolean;
  awaySince: number | null;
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
    isSent: false,
    winner: null,
    left: null,
    isOtherAway: false,
    awaySince: null,
  };
}

export const prefix = 'ZUZOZODOV_JUST_PRICE_';

export type GameEvent =
  | Heard
  | { type: 'start' }
  | { type: 'tick' }
  /** The member has typed it. */
  | { type: 'guess'; text: string }
  | { type: 'goOn' }
  /** Whoever was away hasn't come back. */
  | { type: 'gone' };

export type GameAct =
  /** Tells the service who has won; null: nobody. */
  | { do: 'report'; winner: string | null }
  | { do: 'buzz'; time: number }
  | { do: 'say'; words: 'enterGoodNB' | 'skipped' | 'otherSkipped' | 'partyElseUserLeft' };

type Step = AnyStep<Game, GameEvent, GameAct>;

const tick = { after: 1000, tell: { type: 'tick' }, as: 'tick' } as const;

export const otherOf = ({ party, me }: Pick<Game, 'party' | 'me'>) =>
  me === party.idUser1 ? party.idUser2 : party.idUser1;

/** The party after something has happened. */
export function step(game: Game, event: GameEvent | LineEvent): Step {
  const { party, me, stage, turn, timer } = game;
  const other = otherOf(game);
  const isOver = stage === 'end';

  switch (event.type) {
    case 'start':
      return stage === 'intro' ? [{ ...game, stage: 'play' }, tick] : [game];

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
      if (stage !== 'play' || turn !== me || game.isSent || game.isShowing) return [game];
      const text = event.text.trim();
      const guess = /^\d+$/.test(text) ? Number(text) : 0;
      if (guess < 1 || guess > highest) return [game, { do: 'say', words: 'enterGoodNB' }];
      const { idUser1, idUser2 } = party;
      const data = { idUser: me, idUser1, idUser2, number: text };
      return [
        { ...game, isSent: true },
        { send: 'zuzozodov_justprice_play', data },
      ];
    }
    case 'guessed': {
      const { idUser: by, idUser1, idUser2, number } = event;
      const isThis = idUser1 === party.idUser1 && idUser2 === party.idUser2;
      if (isOver || !isThis || (by !== me && by !== other)) return [game];
      const next: Game = { ...game, stage: 'play', last: { by, number }, isSent: false };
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
    case 'connected': {
      if (isOver) return [game];
      const ask = {
        send: `${prefix}ASK_INFOS_CURRENT_PARTY`,
        data: { idUser: me, idElseUser: other },
      };
      if (stage === 'play') return [{ ...game, isSent: false }, ask];
      return [game, ask, { after: introTime, tell: { type: 'start' }, as: 'start' }];
    }
    case 'away':
      return isOver ? [game] : [{ ...game, awaySince: event.at }, { stop: 'tick' }];
    case 'back': {
      if (isOver || game.awaySince === null) return [game];
      const away = event.at - game.awaySince;
      if (away > grace) return [{ ...game, stage: 'end', left: me }, { stop: 'all' }];
      const left = Math.max(0, timer - Math.round(away / 1000));
      const next = { ...game, awaySince: null, timer: left };
      return stage === 'play' ? [next, tick] : [next];
    }
    case 'inactive':
      if (isOver || event.idUser !== other) return [game];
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
      return [next, { stop: 'gone' }, { send: `${prefix}SENDED_INFOS_CURRENT_PARTY`, data }];
    }
    case 'standing': {
      if (isOver || event.idUser !== other || event.idElseUser !== me) return [game];
      const now = event.infosParty;
      const next: Game = {
        ...game,
        stage: now.statusPage === 2 ? 'end' : 'play',
        turn: now.userTurn,
        timer: now.timer,
        tries: now.tryNB,
        low: now.minNb,
        high: now.maxNb,
        last:
          now.lastUserPlayed && now.lastNumber
            ? { by: now.lastUserPlayed, number: now.lastNumber }
            : null,
        winner: now.winnerID,
        isShowing: false,
        isSent: false,
        isOtherAway: false,
      };
      if (next.stage === 'end') {
        const report = next.winner === me ? [{ do: 'report', winner: me } as const] : [];
        return [next, { stop: 'all' }, ...report];
      }
      return [next, { stop: 'shown' }, { stop: 'start' }, { stop: 'gone' }, tick];
    }

    default:
      return [game];
  }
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
    isSent: false,
  };
  if (tries < mostTries) return [next, tick, ...acts];
  return [{ ...next, stage: 'end' }, { stop: 'all' }, { do: 'report', winner: null }];
}
