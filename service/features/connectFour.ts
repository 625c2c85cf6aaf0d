import { duel } from '../parties/duel';
import type { Party } from '../parties/party';
import { isTurnOf } from '../parties/turns';
import { anyOf } from '../world/random';

const rows = [0, 1, 2, 3, 4, 5];
const columns = [...rows, 6];
const ways = [
  [0, 1],
  [1, 0],
  [1, 1],
  [1, -1],
] as const;

export const connectFour = duel({
  name: 'connectFour',
  title: { FR: 'Puissance 4', EN: 'Connect Four' },
  prefix: 'CFOUR',

  /** Sample members see three in a row, theirs or the other's; else they play anywhere. */
  move(party, me) {
    if (!isTurnOf(me, party) || hasFour(boardOf(party))) return undefined;
    const free = columns.filter((column) => boardOf(party)[0]![column] === '');
    const other = party.players.find((player) => player !== me);
    const completes = (idUser: number | undefined) =>
      free.find((cellRow) => hasFour(boardOf(party, { cellRow, idUser })));
    const cellRow = completes(me) ?? completes(other) ?? anyOf(free);
    return cellRow === undefined ? undefined : { idColumn: 1, cellRow };
  },

  winner: (party) => (hasFour(boardOf(party)) ? Number(party.moves.at(-1)!.idUser) : undefined),

  snapshot: (party, asker) => ({
    isUserTurn: isTurnOf(asker, party),
    timer: 60,
    dataCells: boardOf(party),
    partyStatus: 2,
  }),
});

type Board = (number | '')[][];

/** Whose pawn lies in each cell, from the top; `next` would be one more. The event's "row" is a column. */
function boardOf({ moves }: Party, ...next: object[]): Board {
  const board = rows.map(() => columns.map((): number | '' => ''));
  for (const { cellRow, idUser } of [...moves, ...next] as { cellRow: number; idUser: number }[]) {
    const row = board.findLast((cells) => cells[Number(cellRow)] === '');
    if (row) row[Number(cellRow)] = Number(idUser);
  }
  return board;
}

function hasFour(board: Board): boolean {
  return rows.some((row) =>
    columns.some((column) =>
      ways.some(([down, right]) => {
        const four = [0, 1, 2, 3].map((step) => board[row + step * down]?.[column + step * right]);
        return !!four[0] && four.every((owner) => owner === four[0]);
      }),
    ),
  );
}
