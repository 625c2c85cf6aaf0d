/*
 * Describes battleship to `duel`, which gets a move for a player, the winner and a snapshot from
 * it. No board is stored: boats, shots, turn and winner are worked out anew from the party's list
 * of moves, whose order therefore matters. `seaOf` sums up one player's moves and `squaresOf`
 * turns boats into squares. Boats and shots meet as text keys such as '7,3', column first.
 */
import { duel } from '../parties/duel';
import type { Party } from '../parties/party';
import { anyOf } from '../world/random';

const side = 10;
/**
 * Row after row: place 37 is column 7, row 3. `cellsOf` relies on this order when it cuts the
 * rows.
 */
const squares = Array.from({ length: side * side }, (_, place) => ({
  cellCol: place % side,
  cellRow: Math.floor(place / side),
}));

interface Boat {
  name: string;
  nb: number;
  /**
   * True lays the boat along a row, false down a column, from the square of the two indexes on.
   * With nb 3 at x 2, y 5, true covers '2,5', '3,5' and '4,5'.
   */
  boatRotate: boolean;
  currentXIndex: number;
  currentYIndex: number;
}

/** What a player's moves have come to: their boats, and where they have fired. */
interface Sea {
  boats: readonly Boat[];
  shots: readonly string[];
}

export const battleship = duel({
  name: 'battleShip',
  title: { FR: 'Bataille Navale', EN: 'Battleship' },
  prefix: 'BSHIP',
  // Until a rocket has landed and the board has turned.
  shown: 3500,

  move(party, me) {
    const other = party.players.find((player) => player !== me) ?? 0;
    const [own, theirs] = [seaOf(party, me), seaOf(party, other)];
    // Waits for the other's boats. As the first to be ready begins, whoever moves by this function
    // leaves the first shot to the other.
    if (!theirs.boats.length) return undefined;
    if (!own.boats.length) {
      return { setReady: 1, boats: placeBoats() };
    }
    if (turnIn(party) !== me) return undefined;
    return anyOf(squares.filter((square) => !own.shots.includes(keyOf(square))));
  },

  winner: (party) =>
    party.players.find((player) => {
      const other = party.players.find((each) => each !== player) ?? 0;
      const targets = squaresOf(seaOf(party, other).boats);
      const { shots } = seaOf(party, player);
      // `every` is true for an empty list, so without the check of the length a player would win
      // before the other has placed a boat.
      return targets.length > 0 && targets.every((square) => shots.includes(square));
    }),

  snapshot(party, asker) {
    const other = party.players.find((player) => player !== asker) ?? 0;
    const [own, theirs] = [seaOf(party, asker), seaOf(party, other)];
    // Until both have boats, `isUserTurn` is -1 instead of true or false.
    const isPlacing = !own.boats.length || !theirs.boats.length;
    return {
      isUserTurn: isPlacing ? -1 : turnIn(party) === asker,
      timer: 30,
      partyStatus: 2,
      boats: own.boats,
      boatsElseUser: theirs.boats,
      dataCellsSession: cellsOf(own.boats, theirs.shots),
      dataCellsElseUser: cellsOf(theirs.boats, own.shots),
      playersReady: readyIn(party),
    };
  },
});

/**
 * Number makes '3' and 3 the same key, however a move spells its square.
 */
const keyOf = ({ cellCol, cellRow }: { cellCol: unknown; cellRow: unknown }) =>
  `${Number(cellCol)},${Number(cellRow)}`;

/**
 * Only the first ready move gives boats; later ones are ignored. Each move without `setReady` is a
 * shot.
 */
function seaOf({ moves }: Party, player: number): Sea {
  const own = moves.filter(({ idUser }) => Number(idUser) === player);
  return {
    boats: (own.find(({ setReady }) => setReady)?.boats as Boat[] | undefined) ?? [],
    shots: own
      .filter(({ setReady }) => !setReady)
      .map(({ cellCol, cellRow }) => keyOf({ cellCol, cellRow })),
  };
}

const readyIn = ({ moves }: Party) =>
  moves.filter(({ setReady }) => setReady).map(({ idUser }) => Number(idUser));

/** Whoever was ready first begins, and goes on as long as they hit. */
function turnIn(party: Party): number | undefined {
  const [first, second] = readyIn(party);
  const last = party.moves.findLast(({ setReady }) => !setReady);
  if (!last) return first;
  const shooter = Number(last.idUser);
  const target = shooter === first ? second : first;
  const { cellCol, cellRow } = last;
  // A hit lets the shooter go on; a miss passes the turn to the target.
  const hit = squaresOf(seaOf(party, target ?? 0).boats).includes(keyOf({ cellCol, cellRow }));
  return hit ? shooter : target;
}

const squaresOf = (boats: readonly Boat[]) =>
  boats.flatMap(({ nb, boatRotate, currentXIndex, currentYIndex }) =>
    Array.from({ length: nb }, (_, place) =>
      keyOf({
        cellCol: currentXIndex + (boatRotate ? place : 0),
        cellRow: currentYIndex + (boatRotate ? 0 : place),
      }),
    ),
  );

function cellsOf(boats: readonly Boat[], shots: readonly string[]) {
  const covered = squaresOf(boats);
  const cells = squares.map((square) => {
    const key = keyOf(square);
    // -1 is not fired at, 0 a miss, 1 a hit.
    return { status: shots.includes(key) ? Number(covered.includes(key)) : -1 };
  });
  return Array.from({ length: side }, (_, row) => cells.slice(row * side, (row + 1) * side));
}

/** Each boat in a pair of rows of its own, anywhere along it. */
function placeBoats(): Boat[] {
  // Five pairs fill the ten rows, so boats can't overlap: the third lies in row 4 or 5. A boat of
  // 5 starts in columns 0 to 5 and so ends at column 9 at the latest.
  return [5, 4, 3, 3, 2].map((nb, place) => ({
    name: 'ABCDE'[place]!,
    nb,
    boatRotate: true,
    currentXIndex: anyOf(squares.slice(0, side - nb + 1))!.cellCol,
    currentYIndex: place * 2 + anyOf([0, 1])!,
  }));
}
