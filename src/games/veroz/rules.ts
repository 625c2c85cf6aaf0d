import type { Read, Shape } from '../../shared/net/shapes';
import { changed, number, orNull, record, text } from '../../shared/net/shapes';
import type { DuelRules, Duel, Played } from '../duel/game';
import { turnAfter } from '../duel/game';

/** The rows by their names in messages, from the top. */
const names = ['one', 'two', 'three', 'four', 'five', 'six', 'seven', 'eight'] as const;

export const erase = 'XX';
export const validate = '-';
/** Fills a row whose turn ran out. */
const lost = '·';

const matching =
  (pattern: RegExp): Shape<string> =>
  (value) =>
    typeof value === 'string' && pattern.test(value) ? value : undefined;
const Word = matching(/^[A-Z]{2,9}$/);

export interface Board {
  word: string;
  /** What stands in each row. All above the active one, counted from 1, have been played. */
  rows: readonly string[];
  activeRow: number;
}

const Told = record({
  /** Earlier versions of the app don't tell it again. */
  word: orNull(Word),
  activeRow: number,
  dataCells: record({
    one: text,
    two: text,
    three: text,
    four: text,
    five: text,
    six: text,
    seven: text,
    eight: text,
  }),
});

const Board: Shape<Partial<Board>> = changed(Told, ({ word, activeRow, dataCells }) => ({
  ...(word && { word }),
  activeRow,
  rows: names.map((name) => dataCells[name]),
}));

/** The board as the opponent's device keeps it. */
function told({ board }: Pick<Duel<Board>, 'board'>) {
  const { word, activeRow, rows } = board;
  const { founded, placed, elsewhere } = learnt(board);
  return {
    word,
    activeRow,
    dataCells: Object.fromEntries(names.map((name, place) => [name, rows[place]])),
    // No letter is null to them: an empty text could pass for one, and give the word away.
    alreadyFounded: founded.map((letter) => letter || null),
    goodCaseColor: placed,
    letterInWord: [...elsewhere],
  };
}

export const start = (word: string): Board => ({
  word,
  rows: names.map((_, place) => (place ? '' : word.slice(0, 1))),
  activeRow: 1,
});
/** The word comes with the party. */
const Drawn: Shape<Board> = changed(record({ word: Word }), ({ word }) => start(word));

/** A key: a letter, `erase` or `validate`. */
export const Move = record({ letter: matching(/^([A-Z]|XX|-)$/), idRow: number });
export type Move = Read<typeof Move>;

type Turned = Played<Board, Move>;
type Place = Pick<Duel<Board>, 'board' | 'me' | 'turn' | 'timer'>;

/** Both devices play the same keys in the same order. */
export function play({ board, me, turn, timer }: Place, { letter }: Move, by: string) {
  const { word, rows, activeRow } = board;
  const row = rows[activeRow - 1];
  const isOwn = by === me.idUser;
  // A key of the last second could cross the end of the turn on the other device.
  if (row === undefined || (isOwn && turn === by && timer <= 1)) return null;
  // Whatever the key would do, the member is told that it isn't their turn.
  if (isOwn && turn !== by) return { board, turn };
  if (letter === validate) {
    if (isOwn) return isFull(board) ? closeRow(board, by) : null;
    const closed = closeRow(board, by);
    return closed.winner === undefined ? { ...closed, acts: yourTurn } : closed;
  }

  const isLeast = activeRow === 1 && row.length === 1;
  let next = row;
  if (letter === erase) next = isLeast ? row : row.slice(0, -1);
  else if (!isFull(board)) next = word.charAt(0) + row.slice(1) + letter;
  if (next === row) return null;
  return { board: { ...board, rows: rows.with(activeRow - 1, next) }, turn };
}

/** Whoever waits for up to a minute looks elsewhere. */
const yourTurn = [{ do: 'vibrate', time: 200 }] as const;

export const isFull = ({ word, rows, activeRow }: Board) =>
  rows[activeRow - 1]?.length === word.length;

function closeRow(board: Board, by: string): Turned {
  return board.rows[board.activeRow - 1] === board.word ? { board, winner: by } : goOn(board);
}

/** Whoever lets the time run out loses the row, not the party. */
export function timeUp({ board }: Pick<Duel<Board>, 'board'>): Turned {
  const { word, rows, activeRow } = board;
  const row = word.charAt(0) + lost.repeat(word.length - 1);
  return goOn({ ...board, rows: rows.with(activeRow - 1, row) });
}

/** After the last row nobody has won. */
function goOn(board: Board): Turned {
  const next = { ...board, activeRow: board.activeRow + 1 };
  return next.activeRow > names.length ? { board: next, winner: null } : { board: next };
}

/** Every other row is the same player's. */
function judge(duel: Duel<Board>, isOver: boolean) {
  const { word, rows, activeRow } = duel.board;
  const turn = turnAfter(duel, activeRow - 1);
  // Their phone may take a moment to end it once the rows are used up.
  if (!isOver && activeRow <= names.length) return { turn };
  return { turn, winner: rows[activeRow - 1] === word ? turn : null };
}

const isLost = (row: string) => row.includes(lost);

/** The last turn ran out. */
export const wasLost = ({ rows, activeRow }: Board) => isLost(rows[activeRow - 2] ?? '');

/** What the rows so far have told of the word. */
function learnt({ word, rows, activeRow }: Board) {
  /** Letters in their place, once for each row that had them there. */
  const placed: string[] = [];
  const founded = [...word].map((letter, place) => (place ? '' : letter));
  const elsewhere = new Set<string>();
  const absent = new Set<string>();
  for (const row of rows.slice(0, activeRow - 1)) {
    if (isLost(row)) continue;
    const before = new Set(placed);
    for (const [place, letter] of [...row].entries()) {
      if (!word.includes(letter)) absent.add(letter);
      else if (letter === word[place]) {
        placed.push(letter);
        founded[place] = letter;
      } else if (!before.has(letter)) elsewhere.add(letter);
    }
  }
  return { placed, founded, elsewhere, absent };
}

const count = (letters: Iterable<string>, letter: string) =>
  [...letters].filter((other) => other === letter).length;

export type Hint = 'placed' | 'elsewhere' | 'absent';
export interface Cell {
  letter: string;
  hint: Hint | null;
}

/** The rows to be seen, the active one last. */
export function cellsOf(board: Board): Cell[][] {
  const { word, rows, activeRow } = board;
  const { placed, founded } = learnt(board);
  return rows.slice(0, activeRow).map((row, index) =>
    [...word].map((right, place) => {
      // A row that nobody has typed in yet shows what is known.
      if (!row) return { letter: founded[place] || lost, hint: null };
      const letter = row[place] ?? '';
      const isPlayed = index < activeRow - 1;
      if (!letter || !isPlayed) return { letter, hint: null };
      if (letter === right) return { letter, hint: 'placed' };
      const inPlace = count(placed, letter);
      const first = row.indexOf(letter);
      const told = inPlace ? row.indexOf(letter, first + 1) : first;
      const isElsewhere = place > 0 && place === told && count(word, letter) > inPlace;
      return { letter, hint: isElsewhere ? 'elsewhere' : null };
    }),
  );
}

/** What is known of a letter; a key is only `placed` once all its places are found. */
export function keyHints(board: Board): (key: string) => Hint | null {
  const { founded, elsewhere, absent } = learnt(board);
  return (key) => {
    if (absent.has(key)) return 'absent';
    const found = count(founded, key);
    if (found && found === count(board.word, key)) return 'placed';
    return found || elsewhere.has(key) ? 'elsewhere' : null;
  };
}

export const rules: DuelRules<Board, Move> = {
  key: 'veroz',
  prefix: 'VEROZ',
  isEvent: true,
  time: 60,
  lastSeconds: 10,
  away: 10_000,
  pause: 500,
  reactionStays: 15_000,
  move: Move,
  board: Board,
  empty: { word: '', rows: [], activeRow: 1 },
  draws: { action: 'setWord', read: Drawn, tell: ({ word }) => ({ word }) },
  play,
  judge,
  timeUp,
  told,
};
