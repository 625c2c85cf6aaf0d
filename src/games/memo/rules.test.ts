import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Room } from '../room/game';
import { tryRoom } from '../room/tryRoom';
import type { Memo, MemoPlay } from './rules';
import { laterMemo, memoRules, memoStep, memoTable } from './rules';

const me = { idUser: '1', pseudo: 'camille', profileImg: '', nom: '' };
const start = { me, roomID: '5', stage: 'playing', playersInfos: [me], players: ['1'] };

/** What happens; `told` is a party as another player knows it. */
type Happens = MemoPlay | 'missed' | 'catchUp' | { told: Memo };

/** Plays, and tells what the others hear of it. */
function play(...events: Happens[]): {
  table: Memo;
  reports: unknown[];
} {
  let room = { ...start, table: memoTable({})! } as unknown as Room<Memo>;
  const reports: unknown[] = [];
  for (const event of events) {
    const before = room;
    if (typeof event !== 'string' && 'told' in event) {
      room = { ...room, table: laterMemo(room.table, event.told) };
    }
    const [next, ...effects] = memoStep(
      room,
      typeof event === 'string'
        ? { type: event }
        : 'told' in event
          ? { type: 'caughtUp', before }
          : event,
    );
    room = next;
    for (const effect of effects) {
      if ('send' in effect && 'data' in effect) {
        reports.push((effect.data as { eliminated: boolean }).eliminated);
      }
    }
  }
  return { table: room.table, reports };
}

const round = (currentRound: number, suite: number[], timeToPlay: number): MemoPlay => ({
  type: 'SERVER_NEXT_ROUND',
  roomID: '5',
  ...{ currentRound, suite, timeToPlay },
});
const shown = (...suite: number[]) => suite.map((_, place): MemoPlay => ({ type: 'show', place }));
const press = (...pads: number[]) => pads.map((pad): MemoPlay => ({ type: 'press', pad }));
const first = [round(1, [3], 20_000), ...shown(3)];
const second = [round(2, [3, 1], 15_000), ...shown(3, 1)];

/** Another player tells of this round. */
const knows = (currentRound: number): Happens => ({
  told: memoTable({ currentRound, suite: [3, 1].slice(0, currentRound), timer: 9 })!,
});

const cases: [what: string, events: Happens[], reports: boolean[], after: Partial<Memo>][] = [
  ['the first round counts the opening', first, [], { timer: 12, userTurn: true }],
  ['nobody presses before all is shown', [first[0]!, ...press(3)], [], { userTurn: false }],
  ['the whole row is told once', [...first, ...press(3, 3)], [false], { goodAnswer: true }],
  [
    'a wrong colour ends it for good, though the service tells only the others',
    [...first, ...press(2, 3), ...second],
    [true],
    { goodAnswer: false, userTurn: false, eliminated: ['1'] },
  ],
  [
    'a longer row with its own time',
    [...first, ...press(3), ...second, ...press(3, 1)],
    [false, false],
    { goodAnswer: true, timer: 15, eliminated: [] },
  ],
  [
    'who was away in the middle of a row goes on with it, though nobody else is there',
    [...first, ...press(3), ...second, ...press(3), 'missed', 'catchUp', ...press(1)],
    [false, false],
    { goodAnswer: true },
  ],
  [
    'a row that was repeated without a line is told again',
    [...first, 'missed', ...press(3), 'catchUp'],
    [false, false],
    { goodAnswer: true },
  ],
  [
    'who knows of a later round counts, who knows less does not',
    [...first, ...press(3), 'missed', 'catchUp', knows(2), knows(1), ...shown(3, 1), ...press(3)],
    [false, false],
    { currentRound: 2, suitePlayed: [3], timer: 9 },
  ],
  ['silence ends it with the next round', [...first, ...second], [], { eliminated: ['1'] }],
  [
    'who has done it and was away since stays in',
    [
      ...first,
      ...press(3),
      { type: 'user_play', roomID: '5', idUser: '1', eliminated: false, currentRound: 1 },
      ...second,
    ],
    [false],
    { eliminated: [], userTurn: true },
  ],
  ['a round counts once', [...first, first[0]!, ...press(3)], [false], { eliminated: [] }],
  ['another room is none of theirs', [{ ...first[0]!, roomID: '6' } as MemoPlay], [], { timer: 0 }],
];

test('the rounds of Memo', () => {
  for (const [what, events, reports, after] of cases) {
    const played = play(...events);
    assert.deepEqual(played.reports, reports, what);
    for (const [name, value] of Object.entries(after)) {
      assert.deepEqual(played.table[name as keyof Memo], value, `${what}: ${name}`);
    }
  }
});

test('a later round is shown, also where two players tell of it at once', () => {
  const table = memoTable({ currentRound: 2, suite: [3, 1], timer: 9 })!;
  // The second answer has come before anything followed from the first.
  const room = { ...start, table } as unknown as Room<Memo>;
  const [, ...effects] = memoStep(room, { type: 'caughtUp', before: room });
  assert.ok(effects.some((effect) => 'as' in effect && effect.as === 'show'));
});

test('who plays alone meets no strangers, also where the line comes later', () => {
  const sent: object[] = [];
  const { phones, cut, mend, end } = tryRoom(memoRules, 1, {
    serves: (event, data) => event === 'SET_NEW_PLAYER_LOBBY' && sent.push(data),
  });
  cut('1');
  phones[0]!.tell({ type: 'solo' });
  mend('1');
  assert.ok(sent.length > 0 && sent.every((data) => 'playAlone' in data));
  end();
});
