import assert from 'node:assert/strict';
import { test } from 'node:test';
import { Board, play } from './rules';

test('three marks in a line win, a full board without them is a draw', () => {
  const cases: [columns: string, column: number, row: number, winner?: string | null][] = [
    ['aa. bb. ...', 0, 2, 'a'],
    ['ab. ab. ...', 2, 0, 'a'],
    ['ab. ba. ...', 2, 2, 'a'],
    ['.ba .ab ...', 2, 0, 'a'],
    ['ab. b.. ...', 2, 2],
    ['aba abb ba.', 2, 2, null],
    ['aba bab ba.', 2, 2, 'a'],
  ];
  for (const [drawn, cellCol, cellRow, winner] of cases) {
    const cells = drawn.split(' ').map((line) => [...line].map((cell) => cell.replace('.', '')));
    const next = play({ board: Board({ dataCells: cells })! }, { cellCol, cellRow }, 'a');
    assert.ok(next, drawn);
    assert.equal(next.winner, winner, drawn);
  }
});

test('a mark is set in free cells of the board alone', () => {
  const board = Board({ dataCells: [['b']] })!;
  const cells = [
    [0, 0],
    [3, 0],
    [0, -1],
    [0.5, 0],
  ] as const;
  for (const [cellCol, cellRow] of cells)
    assert.equal(play({ board }, { cellCol, cellRow }, 'a'), null);
});
