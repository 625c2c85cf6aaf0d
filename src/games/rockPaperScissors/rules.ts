import { changed, mustList, number, numberOr, orNull, record } from '../../shared/net/shapes';
import type { DuelRules, Duel, Played } from '../duel/game';

/** 1 rock, 2 paper, 3 scissors. */
export type Sign = 1 | 2 | 3;

/**
 * The signs are chosen, shown, and judged. `late`: the opponent's may still be on its way; `next`: they may still
 * be shown the last round.
 */
type Phase = 'choosing' | 'late' | 'showing' | 'judged' | 'next';

export interface Board {
  phase: Phase;
  /** From 1 on. */
  roundNb: number;
  /** What either has chosen in each round; 0: nothing. */
  rounds: readonly number[];
  roundsElseUser: readonly number[];
}

const Signs = orNull(mustList(number));
/** Earlier versions of the app tell the number of the round alone. */
const Board = changed(
  record({ roundNb: numberOr(1), rounds: Signs, roundsElseUser: Signs }),
  ({ roundNb, rounds, roundsElseUser }): Partial<Board> => ({
    phase: 'choosing',
    roundNb,
    ...(rounds && { rounds }),
    ...(roundsElseUser && { roundsElseUser }),
  }),
);

type Choice = { item: number; roundNb: number };
type Next = { next: 'judge' | 'round' | 'giveUp' };
export type Move = Choice | Next;

export function Move(value: unknown): Move | undefined {
  const choice = record({ item: number, roundNb: number })(value);
  return choice && [1, 2, 3].includes(choice.item) ? choice : undefined;
}

type Round = Played<Board, Move>;
const rounds = 3;

/** Both choose, and may think again as long as there is time. */
export function play(duel: Duel<Board>, move: Move, by: string): Round | null {
  const { board, me, other, timer, isSure } = duel;
  if ('next' in move) return goOn(duel, move.next);

  const isOwn = by === me.idUser;
  // Earlier versions of the app don't say for which round it is: perhaps for one that the member hasn't seen begin.
  if (!move.roundNb && !isSure && signsOf(board, board.roundNb)[1]) return null;
  // The other device may be ahead by a moment. What is shown can't be changed.
  const isShown = board.phase === 'showing' || board.phase === 'judged';
  const roundNb = move.roundNb || board.roundNb + Number(isShown);
  const isOpen = isOwn
    ? board.phase === 'choosing' && roundNb === board.roundNb && timer > 0
    : roundNb >= board.roundNb + Number(isShown);
  if (!isOpen || roundNb > rounds) return null;
  const signs = isOwn ? 'rounds' : 'roundsElseUser';
  const chosen = [...board[signs]];
  chosen[roundNb - 1] = move.item;
  const next = { ...board, [signs]: chosen };
  return board.phase === 'late' && by === other.idUser ? show(next) : { board: next, turn: 'both' };
}

/** Whoever hasn't chosen has lost; if neither has, nobody has won. */
export function timeUp({ board, me, other }: Duel<Board>): Round {
  const [own, others] = signsOf(board, board.roundNb);
  if (own && others) return show(board);
  if (others) {
    const forfeits = { send: 'RPS_user_party_leave', data: { idUser: me.idUser } };
    return { board, winner: other.idUser, left: me.idUser, acts: [forfeits] };
  }
  if (!own) return { board, winner: null };
  // Had they chosen, the next round would have begun by then.
  return { ...pause({ ...board, phase: 'late' }, 6500, 'giveUp'), isStill: true };
}

const show = (board: Board) => pause({ ...board, phase: 'showing' }, 2600, 'judge');

const pause = (board: Board, after: number, next: Next['next']): Round => ({
  board,
  turn: 'both',
  timer: null,
  then: { after, move: { next } },
});

function goOn({ board, me, other }: Duel<Board>, next: Next['next']): Round {
  if (next === 'giveUp') return { board, winner: me.idUser, left: other.idUser };
  if (next === 'judge') {
    const acts = [{ do: 'play', sound: 'bonus_pop' }] as const;
    return { ...pause({ ...board, phase: 'judged' }, 3500, 'round'), acts };
  }
  const { roundNb } = board;
  if (roundNb < rounds) {
    return {
      board: { ...board, phase: 'next', roundNb: roundNb + 1 },
      turn: 'both',
      timer: 10,
      isOpen: true,
    };
  }
  return { board, winner: leaderOf({ board, me, other }) };
}

type Players = Pick<Duel<Board>, 'board' | 'me' | 'other'>;

function leaderOf({ board, me, other }: Players): string | null {
  const [own, others] = scoreOf(board);
  return own === others ? null : (own > others ? me : other).idUser;
}

/** Of a party that is over without a word of who has won. */
function judge({ board, me, other, timer }: Duel<Board>, isOver: boolean): Partial<Round> {
  const [own, others] = signsOf(board, board.roundNb);
  // The clock of an earlier version stands still as its player has chosen, and the member hasn't.
  const lost = { winner: other.idUser, left: me.idUser };
  if (!isOver && !own && timer === 0) return lost;
  const isPlayed = own && others && board.roundNb === rounds;
  // Their clock is wound up again only for who has won: they have counted the member out.
  if (isOver && timer > 0 && !isPlayed) return lost;
  if (!isOver || (own && !others)) return {};
  if (!own) return { winner: others ? other.idUser : null };
  const judged = { ...board, phase: 'judged' } as const;
  return { board: judged, winner: leaderOf({ board: judged, me, other }) };
}

/** One device tells the service: a party of equal scores counts, one in which nobody chose doesn't. */
export function report(
  { board, me, other, userStartToPlay }: Duel<Board>,
  winner: string | null,
): Record<string, string | number> | null {
  if (userStartToPlay !== me.idUser) return null;
  const isDrawn = winner === null && board.phase === 'judged';
  return isDrawn ? { idElseUser: other.idUser, id_winner: -1 } : {};
}

/** What the two have chosen in a round. */
export function signsOf(board: Board, roundNb: number): [own: number, others: number] {
  return [board.rounds[roundNb - 1] ?? 0, board.roundsElseUser[roundNb - 1] ?? 0];
}

/** 1 if the member's sign beats the other, -1 the other way round, 0 if they are alike. */
export function compare([own, others]: [number, number]): number {
  return [0, 1, -1][(own - others + 3) % 3]!;
}

/** A point for each round won, and one for both where nobody has. */
export function scoreOf(board: Board): [own: number, others: number] {
  const judged = board.phase === 'judged' ? board.roundNb : board.roundNb - 1;
  const results = Array.from({ length: judged }, (_, round) => compare(signsOf(board, round + 1)));
  return [
    results.filter((result) => result >= 0).length,
    results.filter((result) => result <= 0).length,
  ];
}

export const rules: DuelRules<Board, Move> = {
  key: 'rockpaperscissors',
  prefix: 'RPS',
  time: 10,
  lastSeconds: 4,
  away: 10_000,
  pause: 0,
  reactionPause: 10_000,
  move: Move,
  board: Board,
  empty: { phase: 'choosing', roundNb: 1, rounds: [], roundsElseUser: [] },
  turn: 'both',
  listens: true,
  play,
  judge,
  timeUp,
  report,
  // One more round, in which they haven't chosen.
  forfeit: { told: { roundNb: rounds + 1 }, move: { item: 1, roundNb: rounds + 1 } },
  isBehind: (theirs, own) => theirs.roundNb < own.roundNb,
  told: ({ board: { roundNb, rounds, roundsElseUser } }) => ({
    roundNb,
    rounds: roundsElseUser,
    roundsElseUser: rounds,
  }),
};
