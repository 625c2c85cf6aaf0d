/*
 * Gives `duel` the rules of tic-tac-toe: a sample player's move, the winner and the state for a
 * phone that comes back. The board isn't stored; `boardOf` replays the party's moves each time, so
 * all three see the same one.
 */
import { duel } from '../parties/duel';
import type { Party } from '../parties/party';
import { isTurnOf } from '../parties/turns';
import { anyOf } from '../world/random';

const sides = [0, 1, 2];
const cells = sides.flatMap((cellCol) => sides.map((cellRow) => ({ cellCol, cellRow })));
/**
 * Eight lines: three columns, three rows and two diagonals, the second being 0-2, 1-1 and 2-0.
 */
const lines = [
  ...sides.map((side) => cells.filter(({ cellCol }) => cellCol === side)),
  ...sides.map((side) => cells.filter(({ cellRow }) => cellRow === side)),
  cells.filter(({ cellCol, cellRow }) => cellCol === cellRow),
  cells.filter(({ cellCol, cellRow }) => cellCol + cellRow === 2),
];

export const ticTacToe = duel({
  name: 'tictactoe',
  title: 'TicTacToe',
  prefix: 'TTT',

  move(party, me) {
    const board = boardOf(party);
    const cell = anyOf(cells.filter(({ cellCol, cellRow }) => board[cellCol]![cellRow] === ''));
    return cell && !winnerIn(party) && isTurnOf(me, party) ? { idColumn: 1, ...cell } : undefined;
  },

  winner: winnerIn,

  snapshot: (party, asker) => ({
    isUserTurn: isTurnOf(asker, party),
    timer: 30,
    dataCells: boardOf(party),
    partyStatus: 2,
  }),
});

function winnerIn(party: Party): number | undefined {
  const board = boardOf(party);
  for (const line of lines) {
    const [owner, ...others] = line.map(({ cellCol, cellRow }) => board[cellCol]![cellRow]);
    // An empty first cell is falsy, so three blanks make no winner.
    if (owner && others.every((other) => other === owner)) return owner;
  }
  return undefined;
}

/** Whose mark stands in each cell, as the app keeps it. */
function boardOf({ moves }: Party): (number | '')[][] {
  const board = sides.map(() => sides.map((): number | '' => ''));
  for (const { cellCol, cellRow, idUser } of moves) {
    const column = board[Number(cellCol)];
    // The first mark in a cell stays: a second move there, or one outside the board, changes
    // nothing.
    if (column?.[Number(cellRow)] === '') column[Number(cellRow)] = Number(idUser);
  }
  return board;
}
