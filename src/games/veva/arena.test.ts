import assert from 'node:assert/strict';
import { test } from 'node:test';
import { dealArena, meant } from './arena';

test('everybody gets a place without a wall, and team mates the same colour', () => {
  for (const [count, side] of [
    [2, 15],
    [3, 15],
    [4, 17],
    [5, 20],
    [6, 20],
  ] as const) {
    for (const inTeams of [false, true]) {
      const players = Array.from({ length: count }, (_, idUser) => ({ idUser }));
      const { cellsNB, cells, playersInfos } = dealArena(players, inTeams);
      assert.equal(cellsNB, side);
      for (const { X, Y } of playersInfos) assert.deepEqual(cells[Y]![X]!.contains, []);
      const colors = new Set(playersInfos.map(({ playerNB }) => playerNB));
      assert.equal(colors.size, inTeams ? Math.ceil(count / 2) : count);
    }
  }
});

test('a finger turns or shoots', () => {
  assert.deepEqual(
    [meant(50, -50), meant(-80, -80), meant(0, 51), meant(51, 0), meant(-51, 50)],
    ['shot', 'top', 'bottom', 'right', 'left'],
  );
});
