import type { LineEvent, Step as AnyStep } from '../../../shared/ask/useParty';
import type { Party, Player } from '../records';
import type { Heard, Standing } from './events';

/** Seconds: both are presented, and then each has so long for a guess. */
const introTime = 6;
export const turnTime = 20;
export const mostTries = 11;
export const highest = 1000;
/** Milliseconds: a guess is being shown, and so long somebody may be away, or say nothing. */
const shownTime = 1500;
const grace = 5000;
const patience = 2 * grace;
/** Seconds that the other's phone has on top, so that their last guess still arrives. */
const delay = 2;

/** Two look for a number in turns, as one of them sees it. */
export interface Game {
  party: Party;
  /** The member, by the id that they have in the room. */
  me: string;
  stage: 'intro' | 'play' | 'end';
  turn: string;
  /** Seconds left for it; what is above `turnTime`, is left of the intro. */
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
  /** The member knows how the party stands; else they ask, and nothing is guessed or decided. */
  isSure: boolean;
}

export function newGame(party: Party, me: string): Game {
  return {
    party,
    me,
    stage: 'intro',
    turn: party.idUser1,
    timer: introTime + turnTime,
    tries: 0,
    low: 1,
    high: highest,
    last: null,
    isShowing: false,
    sent: null,
    winner: null,
    left: null,
    isOtherAway: false,
    isSure: false,
  };
}

/** How it stands is asked of the other one. A turn that runs out is told by nobody: each goes by their own clock. */
export const goesOn = (game: Game) =>
  game.stage === 'end' ? null : { ask: ask(game), away: grace, patience };

const ask = (game: Game) => ({
  send: 'ZUZOZODOV_JUST_PRICE_ASK_INFOS_CURRENT_PARTY',
  data: { idUser: game.me, idElseUser: otherOf(game) },
});

export type GameEvent =
  | Heard
  | { type: 'tick' }
  /** The member has typed it. */
  | { type: 'guess'; text: string }
  | { type: 'goOn' }
  /** Has the member's guess arrived? */
  | { type: 'wonder' }
  /** The room has told who has found it. */
  | { type: 'told'; winner: string }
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

export const playerOf = (
  { party: { infosUser1, infosUser2 } }: Pick<Game, 'party'>,
  id: string,
): Player => (id === infosUser1.idUser ? infosUser1 : infosUser2);

/** The party after something has happened. */
export function step(game: Game, event: GameEvent | LineEvent): Step {
  const { party, me, stage, turn, timer } = game;
  const other = otherOf(game);
  const isOver = stage === 'end';

  switch (event.type) {
    case 'tick': {
      if (isOver || game.isShowing) return [game];
      if (stage === 'intro') return [inStage({ ...game, timer: timer - 1 }), tick];
      const isOwn = turn === me;
      const hurry = isOwn && timer < 5 ? [{ do: 'buzz', time: 50 } as const] : [];
      if (timer > (isOwn ? 0 : -delay)) return [{ ...game, timer: timer - 1 }, tick, ...hurry];
      const words = isOwn ? 'skipped' : 'otherSkipped';
      const acts = [{ do: 'buzz', time: 200 } as const, { do: 'say', words } as const];
      // The other's clock hasn't waited for the delay.
      return pass(game, turnTime + timer, isOwn ? other : me, acts);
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
      return [
        { ...narrowed(next, number), turn: by, isShowing: true },
        { stop: 'tick' },
        { after: shownTime, tell: { type: 'goOn' }, as: 'shown' },
      ];
    }
    case 'goOn': {
      if (stage !== 'play' || !game.isShowing) return [game];
      return pass(game, turnTime, turn, turn === me ? [] : [{ do: 'buzz', time: 150 }]);
    }
    case 'told': {
      if (game.winner) return [game];
      const last = { by: event.winner, number: party.number };
      return [{ ...game, stage: 'end', winner: event.winner, last, left: null }, { stop: 'all' }];
    }

    // Somebody is away
    case 'missed': {
      // Of a party that only begins nothing was.
      const isNew = timer === introTime + turnTime;
      return [{ ...game, isSure: isNew, isOtherAway: false }, ...(isNew ? [tick] : [])];
    }
    case 'over':
      if (isOver) return [game];
      if (event.why === 'away') return [{ ...game, stage: 'end', left: me }, { stop: 'all' }];
      // Earlier versions answer only whom the service has called away: with them it goes on as it was.
      return goOn({ ...game, timer: Math.max(0, timer - patience / 1000) }, game.sent !== null);
    case 'inactive':
      if (isOver) return [game];
      // The other one ends the party, unless they hear of the member in time.
      if (event.idUser === me) return [game, ask(game)];
      if (event.idUser !== other) return [game];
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
      const infosParty = {
        infosParty: {
          ...party,
          infosUser1: marked(party.infosUser1),
          infosUser2: marked(party.infosUser2),
        },
        // Earlier versions go on counting when all is over. After a guess that is being shown a turn begins.
        timer: isOver ? 3600 : game.isShowing ? turnTime : Math.max(0, timer),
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
      const next = { ...(now.tryNB < known ? game : take(game, now)), isOtherAway: false };
      const isLost =
        game.sent !== null && next.turn === me && next.tries === known && !next.isShowing;
      return [...goOn(next, isLost), { stop: 'gone' }];
    }

    default:
      return [game];
  }
}

/** Earlier versions take over the players as well, and know who hides by a 1 alone. */
const marked = (player: Player) => ({ ...player, isAnonymous: Number(player.isAnonymous) });

/** What a wrong guess leaves to search. */
const narrowed = ({ low, high, ...game }: Game, guess: number): Game =>
  guess > game.party.number
    ? { ...game, low, high: Math.min(high, guess) }
    : { ...game, low: Math.max(low, guess), high };

/** The party as the other one has told it. */
function take(game: Game, told: Standing): Game {
  const { lastUserPlayed: by, lastNumber: number, minNb: low, maxNb: high } = told;
  // While earlier versions show a guess, they have counted it and nothing else.
  const isShowing = number > low && number < high;
  const next: Game = {
    ...game,
    turn: told.userTurn,
    timer: told.timer,
    tries: told.tryNB - Number(isShowing),
    low,
    high,
    last: by && number ? { by, number } : null,
    isShowing,
  };
  return isShowing ? narrowed(next, number) : next;
}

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

const inStage = (game: Game): Game => ({
  ...game,
  stage: game.timer > turnTime ? 'intro' : 'play',
});

/** The member knows how it stands; a guess that was lost on its way is sent again. */
function goOn(game: Game, isLost: boolean): Step {
  const next = inStage({ ...game, isSure: true });
  return [
    ...(isLost ? tell(next) : ([{ ...next, sent: null }] as const)),
    next.isShowing ? { after: 0, tell: { type: 'goOn' }, as: 'shown' } : tick,
  ];
}

/**
 * It is up to the next one for so many seconds, unless all tries are used up: then nobody pays, and
 * `teller` tells the service.
 */
function pass(game: Game, timer: number, teller: string, acts: readonly GameAct[]): Step {
  const { me, turn } = game;
  const next: Game = {
    ...game,
    timer,
    tries: game.tries + 1,
    turn: turn === me ? otherOf(game) : me,
    isShowing: false,
    sent: null,
  };
  if (next.tries < mostTries) return [next, tick, ...acts];
  const report = teller === me ? [{ do: 'report', winner: null } as const] : [];
  return [{ ...next, stage: 'end' }, { stop: 'all' }, ...report];
}
