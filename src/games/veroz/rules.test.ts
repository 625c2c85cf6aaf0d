import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Duel } from '../duel/game';
import { duelEvents } from '../duel/game';
import { noParty } from '../duel/meet';
import { tellStanding } from '../duel/standing';
import { step } from '../duel/step';
import { gameEvents } from '../frame/gameEvents';
import type { Board, Hint } from './rules';
import { cellsOf, keyHints, play, rules, start, timeUp, validate } from './rules';

const me = { idUser: 'a', pseudo: 'a', profileImg: '', nom: '' };

/** Types a whole row; who plays it makes no difference to the hints. */
function enter(board: Board, row: string, by = 'a') {
  let now = board;
  for (const letter of row.slice(1)) now = press(now, letter, by)!.board;
  return press(now, validate, by);
}
const press = (board: Board, letter: string, by = 'a') =>
  play({ board, me, turn: by, timer: 30 }, { letter, idRow: board.activeRow }, by);

const signs: Record<Hint, string> = { placed: '!', elsewhere: '?', absent: '-' };
const sign = (hint: Hint | null) => (hint ? signs[hint] : '.');

test('colours tell which letters stand in place and which stand elsewhere', () => {
  const cases: [word: string, rows: string[], cells: string[], keys: string][] = [
    ['POMME', [], [], 'P! M.'],
    ['POMME', ['PMMOE'], ['!.!?!'], 'P! E! M? O?'],
    ['SOURIS', ['SIROPS'], ['!???.!'], 'S! I? R? O? P-'],
    ['SOURIS', ['SIROPS', 'SOURDS'], ['!?...!', '!!!!.!'], 'S! O! U! R! I? P- D-'],
    ['ELEVE', [], [], 'E? L.'],
  ];
  for (const [word, rows, cells, keys] of cases) {
    const board = rows.reduce((now, row) => enter(now, row)!.board, start(word));
    const shown = cellsOf(board).map((row) => row.map(({ hint }) => sign(hint)).join(''));
    assert.deepEqual(shown.slice(0, -1), cells, word);
    const hint = keyHints(board);
    const told = keys.split(' ').map(([key]) => `${key}${sign(hint(key!))}`);
    assert.equal(told.join(' '), keys, word);
  }
});

test('a row that runs out of time teaches nothing and passes the turn', () => {
  const typed = press(start('POMME'), 'O')!.board;
  const { board, winner } = timeUp({ board: typed });
  assert.equal(winner, undefined);
  assert.equal(board.rows[0], 'P····');
  assert.equal(keyHints(board)('O'), null);
  const [, next] = cellsOf(board);
  assert.equal(next!.map(({ letter }) => letter).join(''), 'P····');
});

test('a key that the opponent types as the member runs out of time counts', () => {
  const other = { ...me, idUser: 'b' };
  const common = { ...noParty(rules), me, other, partyID: '7', stage: 'playing', turn: 'a' };
  const key = { type: 'play', idUser: 'b', partyID: '7', isEmoji: false, emoji: '' } as const;
  // Their clock may be ahead by a moment.
  const duel = { ...common, timer: 1, board: start('POMME') } as unknown as Duel<Board>;
  const [next] = step(rules, duel, { ...key, move: { letter: 'O', idRow: 2 } });
  assert.deepEqual([next.board.rows.slice(0, 2), next.turn], [['P····', 'PO'], 'b']);
});

test('an earlier version of the app is told where no letter is found yet', () => {
  const board = enter(start('POMME'), 'PMMOE')!.board;
  const told = rules.told!({ board } as Duel<Board>) as { alreadyFounded: unknown };
  assert.deepEqual(told.alreadyFounded, ['P', null, 'M', null, 'E']);
});

test('the phone is felt once the opponent has filled their row', () => {
  const other = { ...me, idUser: 'b' };
  const common = { ...noParty(rules), me, other, partyID: '7', stage: 'playing', turn: 'b' };
  const duel = { ...common, board: start('POMME') } as unknown as Duel<Board>;
  const key = { type: 'play', idUser: 'b', partyID: '7', isEmoji: false, emoji: '' } as const;
  const [next, ...effects] = step(rules, duel, { ...key, move: { letter: validate, idRow: 1 } });
  assert.equal(next.turn, 'a');
  assert.deepEqual(effects.at(-1), { do: 'vibrate', time: 200 });
});

test('the word wins, even in the last row; eight rows without it are a draw', () => {
  let board = start('POMME');
  for (let row = 1; row < 8; row += 1) board = enter(board, 'PLAGE')!.board;
  assert.equal(enter(board, 'POMME', 'b')!.winner, 'b');
  assert.equal(enter(board, 'PLAGE')!.winner, null);
  const { board: used, winner } = timeUp({ board });
  assert.equal(winner, null);
  // An earlier version of the app still says for a moment that it goes on.
  const duel = { me, other: me, userStartToPlay: 'a', board: used } as unknown as Duel<Board>;
  assert.equal(rules.judge!(duel, false).winner, null);
});

test('keys that change nothing are not played', () => {
  const first = start('POMME');
  assert.equal(press(first, 'XX'), null, 'the first letter stays');
  assert.equal(press(first, validate), null, 'the row must be full');
  assert.equal(
    play({ board: first, me, turn: 'a', timer: 1 }, { letter: 'O', idRow: 1 }, 'a'),
    null,
  );
  const full = [...'OMMX'].reduce((now, letter) => press(now, letter)!.board, first);
  assert.equal(press(full, 'E'), null, 'no letter fits in');
  const duel = {
    ...noParty(rules),
    me,
    other: { ...me, idUser: 'b' },
    stage: 'playing',
    turn: 'b',
  };
  for (const letter of [validate, 'XX']) {
    const key = { type: 'move', move: { letter, idRow: 1 } } as const;
    const [next, said] = step(rules, { ...duel, board: first } as unknown as Duel<Board>, key);
    assert.deepEqual([next.board, said], [first, { do: 'say', words: 'noYourTurn' }]);
  }
});

test('whoever leaves has lost; where both were away nobody has', () => {
  const other = { ...me, idUser: 'b' };
  for (const [isSure, winner] of [
    [true, 'a'],
    [false, null],
  ] as const) {
    const duel = {
      ...noParty(rules),
      me,
      other,
      partyID: '7',
      stage: 'playing',
      turn: 'a',
      isSure,
    };
    const who = { idUser: 'b', idElseUser: null, partyID: '7' };
    const left = { type: 'DELETE_PLAYER', ...who, giveUp: true } as const;
    assert.equal(step(rules, duel as unknown as Duel<Board>, left)[0].result?.winner, winner);
  }
});

test('whoever comes back too late learns that the word had been found before', () => {
  const other = { ...me, idUser: 'b' };
  const common = { ...noParty(rules), partyID: '7', stage: 'playing', turn: 'b', isSure: true };
  const playing = { ...common, board: start('POMME') };
  const won = { ...playing, me: other, other: me, turn: null, result: { winner: 'b' } };
  const mine = { ...playing, me, other, awaySince: 1000 } as unknown as Duel<Board>;
  const [late] = step(rules, mine, { type: 'back', at: 60_000 });
  assert.deepEqual([late.result?.winner, late.isSure], [null, false]);

  const [said] = tellStanding(rules, won as unknown as Duel<Board>);
  const { send, data } = said as unknown as { send: string; data: object };
  const heard = gameEvents(rules.prefix, duelEvents(rules))[send]!(data);
  assert.equal(step(rules, late, heard!)[0].result?.winner, 'b');
});
