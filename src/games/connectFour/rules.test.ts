import assert from 'node:assert/strict';
import { test } from 'node:test';
import { Board, fourOf, play } from './rules';

/** The lower rows of a board, as they lie there: "." is an empty cell. */
function boardOf(drawn: string) {
  const rows = drawn.split(' ').map((row) => [...row].map((cell) => cell.replace('.', '')));
  return Board({ dataCells: [...Array.from({ length: 6 - rows.length }, () => []), ...rows] })!;
}

test('a pawn of a decides the party, or not', () => {
  const cases: [board: string, column: number, winner?: string | null, four?: string][] = [
    ['aaa....', 3, 'a', '50 51 52 53'],
    ['aaa.aaa', 3, 'a', '50 51 52 53'],
    ['aab.aaa', 3, 'a', '53 54 55 56'],
    ['aab.aab', 3],
    ['a...... a...... a......', 0, 'a', '20 30 40 50'],
    ['..a.... .aba... abbba..', 3, undefined],
    ['...b... ba.b... b.ab... a..a...', 0, 'a', '20 31 42 53'],
    ['....a.. ...ab.. ..aba.. ..bab.. .abab..', 1, 'a', '41 32 23 14'],
    // A row goes before a diagonal.
    ['a...... .a..... ..a.... aaa.... bbbabbb', 3, 'a', '40 41 42 43'],
    // The last free cell.
    ['.abbaab bbaabba aabbaab bbaabba aabbaab bbaabba', 0, null],
    ['.aaaaab bbaabba aabbaab bbaabba aabbaab bbaabba', 0, 'a', '00 01 02 03'],
  ];
  for (const [drawn, column, winner, four] of cases) {
    const next = play({ board: boardOf(drawn) }, { cellRow: column }, 'a');
    assert.equal(next?.winner, winner, drawn);
    const won = next && fourOf(next.board)?.map((cell) => `${cell.row}${cell.column}`);
    if (four) assert.equal(won?.join(' '), four, drawn);
  }
});

test('a full column and what lies beside the board take no pawn', () => {
  const board = boardOf('a...... b...... a...... b...... a...... b......');
  for (const cellRow of [0, -1, 7, 0.5]) assert.equal(play({ board }, { cellRow }, 'a'), null);
});
