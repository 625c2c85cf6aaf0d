import assert from 'node:assert/strict';
import { test } from 'node:test';
import { inOrder } from './president';

test('with only twos left on all sides, what was played decides, not who sits first', () => {
  for (const [hands, lastMoves, order] of [
    [
      ['YC YP', 'YT'],
      [2, 1],
      [2, 1],
    ],
    [
      ['YC', 'YT'],
      [2, 1],
      [2, 1],
    ],
    [
      ['YC', 'YT'],
      [1, 2],
      [1, 2],
    ],
    [
      ['YC', 'YT YP', 'YR'],
      [3, 2, 1],
      [3, 1, 2],
    ],
  ] as const) {
    const players = hands.map((cards, place) => ({ idUser: place + 1, cards: cards.split(' ') }));
    assert.deepEqual(
      inOrder(players, lastMoves).map(({ idUser }) => idUser),
      order,
    );
  }
});
