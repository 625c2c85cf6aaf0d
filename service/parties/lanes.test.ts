/*
 * Plays short scenes on the lanes and compares what is left with what should be. Each row of the
 * table sets up cars, lets `step` run a number of times and names the scene if it fails. The
 * second test looks at what `step` returns instead.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { Lanes } from './lanes';

/** A camp's vehicle (0: a bomb), its row and its strength. */
type Placed = [playerNB: number, Y: number, strong: number];

/**
 * Camp 1 drives up the rows and camp 2 down, two a step. Where the stronger one drives on, 5 and 9
 * become 7 and 8 and meet; the next step takes 4 from both, and the one with 2 left drives to 6.
 */
const cases: [what: string, before: Placed[], steps: number, after: Placed[]][] = [
  [
    'a free lane',
    [
      [1, 1, 4],
      [2, 13, 4],
    ],
    2,
    [
      [1, 5, 4],
      [2, 9, 4],
    ],
  ],
  [
    'enemies stop where they meet',
    [
      [1, 5, 4],
      [2, 9, 6],
    ],
    1,
    [
      [1, 7, 4],
      [2, 8, 6],
    ],
  ],
  [
    'the stronger one drives on',
    [
      [1, 5, 4],
      [2, 9, 6],
    ],
    2,
    [[2, 6, 2]],
  ],
  [
    'nobody is left of equals',
    [
      [1, 6, 4],
      [2, 7, 4],
    ],
    2,
    [],
  ],
  [
    'a friend waits behind',
    [
      [1, 7, 4],
      [1, 6, 2],
      [2, 8, 4],
    ],
    1,
    [
      [1, 7, 4],
      [1, 6, 2],
      [2, 8, 4],
    ],
  ],
  [
    'a bomb takes its strength',
    [
      [1, 5, 4],
      [0, 7, 3],
    ],
    2,
    [[1, 8, 1]],
  ],
  [
    'who has passed each other drives on',
    [
      [1, 3, 4],
      [2, 2, 4],
    ],
    1,
    [
      [1, 5, 4],
      [2, 0, 4],
    ],
  ],
];

test('vehicles meet, fight and wait', () => {
  for (const [what, before, steps, after] of cases) {
    const lanes = new Lanes();
    lanes.cars = before.map(([playerNB, Y, strong], id) => ({ id, X: 0, Y, strong, playerNB }));
    for (let step = 0; step < steps; step += 1) lanes.step();
    const now = lanes.cars.map(({ playerNB, Y, strong }): Placed => [playerNB, Y, strong]);
    assert.deepEqual(now, after, what);
  }
});

test('who reaches the other camp hits it once', () => {
  const lanes = new Lanes();
  lanes.cars = [{ id: 1, X: 2, Y: 12, strong: 4, playerNB: 1 }];
  // From row 12 the car gets to 14, then to 15, which counts as the hit; the third step clears it
  // away before anything moves.
  const hits = Array.from({ length: 4 }, () => lanes.step().length);
  assert.deepEqual([hits, lanes.cars], [[0, 1, 0, 0], []]);
});
