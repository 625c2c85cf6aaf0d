import type { Read } from '../../shared/net/shapes';
import { number, record } from '../../shared/net/shapes';

/**
 * Gigs on the table. `number`: 0 to 36, or a field beside the numbers, up to 48. `placement`: where on
 * it they lie, 1 in the middle, 2 to 9 on an edge or a corner.
 */
export const Placement = record({ number, placement: number, nbGigs: number });
export type Placement = Read<typeof Placement>;

export type Tone = 'red' | 'black' | 'green';

const reds = [1, 3, 5, 7, 9, 12, 14, 16, 18, 19, 21, 23, 25, 27, 30, 32, 34, 36];

export const toneOf = (drawn: number): Tone =>
  drawn === 0 ? 'green' : reds.includes(drawn) ? 'red' : 'black';

/** Each position: which numbers it covers, counted from the one touched, and how far from its middle. */
export const positions: Record<number, { covers: readonly number[]; x: number; y: number }> = {
  1: { covers: [0], x: 0, y: 0 },
  2: { covers: [0, 3], x: 0.5, y: 0 },
  3: { covers: [0, -1, 2, 3], x: 0.5, y: 0.5 },
  4: { covers: [0, 1, 3, 4], x: 0.5, y: -0.5 },
  5: { covers: [0, -1], x: 0, y: 0.5 },
  6: { covers: [0, 1], x: 0, y: -0.5 },
  7: { covers: [0, 1, -2, -3], x: -0.5, y: -0.5 },
  8: { covers: [0, -1, -3, -4], x: -0.5, y: 0.5 },
  9: { covers: [0, -3], x: -0.5, y: 0 },
};

/** By how many numbers a chip covers: what each gig becomes, the stake included. */
const rates: Record<number, number> = { 1: 10, 2: 7, 4: 5 };

interface Field {
  rate: number;
  wins: (drawn: number) => boolean;
}

/** The fields beside the numbers. Zero loses on all of them. */
export const fields: Record<number, Field> = {
  37: { rate: 3, wins: (drawn) => drawn <= 12 },
  38: { rate: 2, wins: (drawn) => drawn <= 18 },
  39: { rate: 2, wins: (drawn) => drawn % 2 === 1 },
  40: { rate: 3, wins: (drawn) => drawn > 12 && drawn <= 24 },
  41: { rate: 2, wins: (drawn) => toneOf(drawn) === 'red' },
  42: { rate: 2, wins: (drawn) => toneOf(drawn) === 'black' },
  43: { rate: 3, wins: (drawn) => drawn > 24 },
  44: { rate: 2, wins: (drawn) => drawn % 2 === 0 },
  45: { rate: 2, wins: (drawn) => drawn > 18 },
  46: { rate: 3, wins: (drawn) => drawn % 3 === 0 },
  47: { rate: 3, wins: (drawn) => drawn % 3 === 2 },
  48: { rate: 3, wins: (drawn) => drawn % 3 === 1 },
};

/** What a bet brings when this number is drawn, and the cells that have won. */
export function payout(bet: readonly Placement[], drawn: number): { won: number; cells: number[] } {
  const cells = new Set<number>();
  let won = 0;
  for (const { number: cell, placement, nbGigs } of bet) {
    const field = fields[cell];
    const covers = positions[placement]?.covers ?? [];
    if (field ? drawn > 0 && field.wins(drawn) : covers.includes(drawn - cell)) {
      won += nbGigs * (field?.rate ?? rates[covers.length]!);
      cells.add(field ? cell : drawn);
    }
  }
  return { won, cells: [...cells] };
}

/**
 * Without a line nobody hears of a draw, and the chips still lie there. A service that doesn't tell spins
 * apart would count them for the next number.
 */
export const isPast = ({ spin, endsAt }: { spin: string | null; endsAt: number }, at: number) =>
  spin === null && at >= endsAt;

export const staked = (bet: readonly Placement[]): number =>
  bet.reduce((sum, { nbGigs }) => sum + nbGigs, 0);

/** Where a chip can lie besides the middle of a cell: each edge and corner between cells once. */
export const between: readonly Pick<Placement, 'number' | 'placement'>[] = [
  ...Array.from({ length: 36 }, (_, place) => place + 1).flatMap((cell) => [
    ...(cell <= 33 ? [{ number: cell, placement: 2 }] : []),
    ...(cell % 3 ? [{ number: cell, placement: 6 }] : []),
    ...(cell <= 33 && cell % 3 ? [{ number: cell, placement: 4 }] : []),
  ]),
  // With zero.
  { number: 3, placement: 9 },
  { number: 2, placement: 7 },
];

export const coveredBy = ({ number: cell, placement }: Pick<Placement, 'number' | 'placement'>) =>
  positions[placement]!.covers.map((step) => cell + step).filter((covered) => covered >= 0);
