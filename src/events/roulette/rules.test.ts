import assert from 'node:assert/strict';
import { test } from 'node:test';
import { payout } from './rules';

test('the table pays each bet at its rate', () => {
  const bets: [cell: number, position: number, drawn: number, won: number][] = [
    [17, 1, 17, 50],
    [17, 1, 18, 0],
    // Between two numbers, and between four.
    [17, 2, 20, 35],
    [17, 6, 18, 35],
    [17, 5, 16, 35],
    [17, 4, 21, 25],
    [17, 3, 19, 25],
    [17, 7, 15, 25],
    [17, 8, 13, 25],
    // Against zero; below it nothing is ever drawn.
    [3, 9, 0, 35],
    [2, 7, 0, 25],
    [1, 9, 1, 35],
    [1, 9, 0, 0],
    [0, 1, 0, 50],
    // Dozens, halves, rows, colours and parity.
    [37, 1, 12, 15],
    [40, 1, 12, 0],
    [43, 1, 25, 15],
    [46, 1, 36, 15],
    [47, 1, 35, 15],
    [48, 1, 34, 15],
    [38, 1, 18, 10],
    [45, 1, 18, 0],
    [39, 1, 17, 10],
    [44, 1, 17, 0],
    [41, 1, 17, 0],
    [42, 1, 17, 10],
    // Zero is neither small nor even.
    [37, 1, 0, 0],
    [38, 1, 0, 0],
    [44, 1, 0, 0],
    [46, 1, 0, 0],
  ];
  for (const [number, placement, drawn, won] of bets) {
    const bet = [{ number, placement, nbGigs: 5 }];
    assert.equal(payout(bet, drawn).won, won, `${number} at ${placement} when ${drawn} comes`);
  }
  const several = [
    { number: 17, placement: 1, nbGigs: 5 },
    { number: 42, placement: 1, nbGigs: 5 },
    { number: 41, placement: 1, nbGigs: 5 },
  ];
  assert.deepEqual(payout(several, 17), { won: 60, cells: [17, 42] });
});
