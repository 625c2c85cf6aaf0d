import { duel } from '../parties/duel';
import type { Party } from '../parties/party';
import { isTurnOf } from '../parties/turns';
import { anyOf } from '../world/random';

const sides = [0, 1, 2];
const cells = sides.flatMap((cellCol) => sides.map((cellRow) => ({ cellCol, cellRow })));
const lines = [
  ...sides.map((side) => cells.filter(({ cellCol }) => cellCol === side)),
  ...sides.map((side) => cells.filter(({ cellRow }) => cellRow === side)),
  cells.filter(({ cellCol, cellRow }) => cellCol === cellRow),
  cells.filter(({ cellCol, cellRow }) => cellCol + cellRow === 2),
];

export const ticTacToe = duel({
  name: 'tictactoe',
  prefix: 'TTT',

  move(party, me) {
    const board = boardOf(party);
    const isWon = lines.some((line) => {
      const [owner, ...others] = line.map(({ cellCol, cellRow }) => board[cellCol]![cellRow]);
      return owner !== '' && others.every((other) => other === owner);
    });
    const cell = anyOf(cells.filter(({ cellCol, cellRow }) => board[cellCol]![cellRow] === ''));
    return cell && !isWon && isTurnOf(me, party) ? { idColumn: 1, ...cell } : undefined;
  },

  snapshot: (party, asker) => ({
    isUserTurn: isTurnOf(asker, party),
    timer: 30,
    dataCells: boardOf(party),
    partyStatus: 2,
  }),
});

/** Whose mark stands in each cell, as the app keeps it. */
function boardOf({ moves }: Party): (number | '')[][] {
  const board = sides.map(() => sides.map((): number | '' => ''));
  for (const { cellCol, cellRow, idUser } of moves) {
    const column = board[Number(cellCol)];
    if (column?.[Number(cellRow)] === '') column[Number(cellRow)] = Number(idUser);
  }
  return board;
}
