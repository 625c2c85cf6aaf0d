import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { LineEvent } from '../../shared/ask/useParty';
import type { Table, TableEvent } from './table';
import { start, stepFor } from './table';

const step = stepFor(() => ({ idUser: '7', pseudo: 'camille', profileImg: 'camille.svg' }));
const after = (table: Table, ...events: (TableEvent | LineEvent)[]) =>
  events.reduce((now, event) => step(now, event)[0], table);

const seat = {
  statusPage: 1,
  balance: 100,
  placements: [],
  spin: '3',
  left: 20,
  lastNumbersRoulette: [],
};
const seated = after(start, { type: 'seat', seat, asked: 0, at: 0 });
const onBlack: TableEvent = { type: 'stake', number: 42, placement: 1, gigs: 40, at: 0 };
const result = { number: 17, won: null, balance: null, placements: null };
const drawn: TableEvent = { type: 'drawn', ...result, at: 30_000 };
const spin: TableEvent = { type: 'spin', seconds: 30, lastNumbersRoulette: [], spin: '4', at: 0 };

test('chips are paid from the table, and taking them back returns them', () => {
  const twice = after(seated, onBlack, onBlack);
  assert.deepEqual([twice.balance, twice.bet], [20, [{ number: 42, placement: 1, nbGigs: 80 }]]);
  assert.equal(after(twice, onBlack), twice);
  assert.deepEqual(after(twice, { type: 'undo', at: 0 }).balance, 100);
  assert.equal(after(seated, { type: 'undo', at: 0 }), seated);
});

test('who has missed the draw can’t stake the same chips once more', () => {
  const cut = after({ ...seated, spin: null }, onBlack, { type: 'missed' });
  assert.equal(after(cut, { ...onBlack, at: 50_000 }, { type: 'undo', at: 50_000 }), cut);
});

test('the time to bet follows a clock that is set back, and the bet stays', () => {
  const now = after(seated, onBlack, { type: 'seat', seat, asked: -300_000, at: -300_000 });
  assert.deepEqual([now.endsAt, now.balance], [-280_000, 60]);
});

test('a bet goes on though the service tells the balance alone; in its next spin it is over', () => {
  const plain = { ...seat, balance: 60, spin: null, left: null };
  const back = (at: number) =>
    after(seated, onBlack, { type: 'missed' }, { type: 'seat', seat: plain, asked: at, at });
  assert.deepEqual(
    [back(9000).phase, back(9000).bet.length, back(9000).balance],
    ['betting', 1, 60],
  );
  assert.deepEqual(
    [back(50_000).phase, back(50_000).bet, back(50_000).balance],
    ['waiting', [], 60],
  );
  // Whoever sits down during a spin sees its end, and waits for the next one.
  const sits = after(start, spin, { type: 'seat', seat: plain, asked: 5000, at: 5000 });
  assert.deepEqual([sits.phase, after(sits, spin).phase], ['waiting', 'betting']);
  const sees = after(sits, drawn);
  assert.deepEqual([sees.phase, sees.result?.drawn, sees.result?.balance], ['drawing', 17, 60]);
});

test('a result that is told twice pays once', () => {
  const won = after(seated, onBlack, drawn, drawn, { type: 'shown' }, drawn, { type: 'shown' });
  assert.equal(won.balance, 140);
  assert.equal(after(won, { type: 'seen' }, drawn).balance, 140);
});

test('who was away while the number showed finds what it has brought', () => {
  const away = after(seated, onBlack, drawn, { type: 'missed' });
  const told = { ...seat, balance: 140, spin: null, left: 0 };
  const back = after(away, { type: 'seat', seat: told, asked: 40_000, at: 40_000 });
  assert.deepEqual([back.phase, back.balance, back.isSure], ['waiting', 140, true]);
});

test('who comes back to the table finds no former result in their way', () => {
  const plain = { ...seat, balance: 100, spin: null, left: null };
  const played = { idUser: '9', pseudo: 'zoe', profileImg: '', numberTotalGigsWon: 70 };
  const told: TableEvent = { type: 'played', ...played };
  const stayed = after(seated, onBlack, drawn, told, { type: 'shown' }, { type: 'seen' });
  const back = after(
    stayed,
    { type: 'missed' },
    { type: 'seat', seat: plain, asked: 90_000, at: 90_000 },
  );
  assert.equal(after(back, { ...spin, at: 100_000 }).balance, 100);
  const next = after(back, drawn);
  assert.deepEqual([next.phase, next.players], ['drawing', []]);
});

test('who pays for a seat has it on the table, though a spin began while they came in', () => {
  const plain = { ...seat, spin: null, left: null };
  const atDoor: TableEvent = {
    type: 'seat',
    seat: { ...plain, statusPage: 0, balance: 0 },
    asked: -1,
    at: 500,
  };
  const came = after(start, spin, atDoor);
  assert.equal(after(came, drawn).phase, 'waiting');
  const sits = after(came, { type: 'seat', seat: plain, asked: 9000, at: 9100 });
  assert.deepEqual([sits.isSeated, sits.balance], [true, 100]);
});

test('who was away for a draw has what it has brought, whatever comes before the service tells', () => {
  const away = after({ ...seated, spin: null }, onBlack, { type: 'missed' });
  const told = { ...seat, balance: 140, spin: null, left: null };
  const tells: TableEvent = { type: 'seat', seat: told, asked: 49_000, at: 51_000 };
  const begins = after(away, { ...spin, at: 50_000 }, tells);
  assert.deepEqual([begins.phase, begins.balance], ['betting', 140]);
  // The next number isn't the one that they had staked on.
  const ends = after(away, { ...drawn, at: 80_000 }, { ...tells, at: 81_000 });
  assert.deepEqual([ends.phase, ends.result?.won, ends.result?.balance], ['drawing', 0, 140]);
});

test('who has paid for a seat gets to the table, though the first look at it fails', () => {
  const atDoor = after(start, { type: 'seat', seat: { ...seat, statusPage: 0 }, asked: 0, at: 0 });
  const paid = after(atDoor, { type: 'open' }, { type: 'unknown', error: '' });
  // It is asked for again until it is known.
  assert.deepEqual([paid.isSeated, paid.isSure], [false, false]);
});

test('once the number has shown, the member has what the service says, whichever chips have counted', () => {
  const plain = { ...seat, spin: null, left: null };
  // One has come back to the table on which they had left chips, the other staked as the bets closed.
  const back = after(start, { type: 'seat', seat: { ...plain, balance: 60 }, asked: 0, at: 0 });
  const late = after({ ...seated, spin: null }, onBlack);
  for (const [table, balance] of [
    [back, 140],
    [late, 100],
  ] as const) {
    const shown = after(table, drawn, { type: 'shown' });
    assert.equal(shown.isSure, false);
    const told = { type: 'seat', seat: { ...plain, balance }, asked: 34_000, at: 34_100 } as const;
    const now = after(shown, told);
    assert.deepEqual(
      [now.phase, now.balance, now.bet, after(now, spin).balance],
      ['drawing', balance, table.bet, balance],
    );
  }
});

test('while nobody answers, no number is drawn a second time', () => {
  const shown = after(seated, drawn, { type: 'shown' }, { type: 'seen' });
  const waits = after(shown, { type: 'missed' }, { type: 'over', why: 'unanswered' });
  assert.deepEqual(waits.numbers, [17]);
});

test('a new spin ends the result before it, and keeps what it has brought', () => {
  const next = after(seated, onBlack, drawn, spin, { type: 'shown' }, { type: 'seen' });
  assert.deepEqual([next.phase, next.balance, next.bet, next.result], ['betting', 140, [], null]);
});

test('the bet that has counted is the one that the service names', () => {
  const counted = { ...drawn, won: 0, balance: 100, placements: [] } as TableEvent;
  const late = after(seated, onBlack, counted, { type: 'shown' });
  assert.deepEqual([late.balance, late.bet], [100, []]);
});

test('a bet that the service never answered brings nothing, unless it says otherwise', () => {
  const both = after(seated, onBlack, { type: 'stake', number: 17, placement: 1, gigs: 10, at: 0 });
  const taken: TableEvent = { type: 'taken', bet: after(seated, onBlack).bet };
  const unheard = after(both, taken, drawn, { type: 'refused' });
  assert.deepEqual([unheard.result?.won, unheard.result?.balance], [80, 140]);
  assert.equal(after(unheard, { type: 'shown' }, { type: 'refused' }).balance, 140);
  const known = { ...drawn, won: 180, balance: 230, placements: both.bet } as TableEvent;
  assert.equal(after(both, taken, known, { type: 'refused' }, { type: 'shown' }).balance, 230);
});

test('whoever sits down just as a spin begins can bet in it', () => {
  const closed = { ...seat, spin: null, left: 0 };
  const between: TableEvent = { type: 'seat', seat: closed, asked: 0, at: 5 };
  const now = after(start, spin, between);
  assert.deepEqual([now.phase, now.spin, now.endsAt, now.balance], ['betting', '4', 30_000, 100]);
  const ended = after(start, spin, drawn, between);
  assert.equal(ended.phase, 'waiting');
  assert.equal(after(now, between).phase, 'betting');
});
