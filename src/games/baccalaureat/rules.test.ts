import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Room } from '../room/game';
import { newVersion, roomEvents } from '../room/game';
import { roomStep } from '../room/step';
import type { BacPlay } from './rules';
import { bacRules, bacStep, begins, drawLetter } from './rules';
import type { Bac } from './table';
import { bacTable } from './table';

const by = (player: number) => ({ idUserSession: String(player), newVersion });

/** The party on the phone of its first player, with so many players who have found these words. */
function partyOf(count: number, words: string[] = [], rounds = 1): Room<Bac> {
  const playersInfos = Array.from({ length: count }, (_, place) => ({
    idUser: String(place + 1),
    pseudo: `p${place + 1}`,
    profileImg: '',
  }));
  const table = bacTable({ partySettings: { rounds, letter: 'B' } })!;
  const players = playersInfos.map(({ idUser }) => idUser);
  const room = { stage: 'playing', me: playersInfos[0], players, playersInfos, table };
  return play(
    room as unknown as Room<Bac>,
    ...words.map((value, place): BacPlay => ({
      ...{ type: 'word', ...by(1), value, category: place + 1 },
    })),
  );
}

const play = (room: Room<Bac>, ...events: Parameters<typeof bacStep>[1][]) =>
  events.reduce((now, event) => bacStep(now, event)[0], room);
const vote = (judge: number, category = 1, value = 1, author = 1): BacPlay => ({
  ...{ type: 'vote', ...by(judge), idElseUser: String(author), category, value },
});
const stop: BacPlay = { type: 'stop', ...by(2) };
const judgeNext = (place: number): BacPlay => ({ type: 'judgeNext', place });
/** Nobody waits for those who don't judge for longer than the clock runs. */
const timeUp = Array.from({ length: 21 }, (): BacPlay => ({ type: 'tick' }));

const cases: [what: string, players: number, words: string[], votes: BacPlay[], points: number][] =
  [
    ['one of two accepts', 2, ['Bob'], [vote(2)], 1],
    ['one of three is too few', 3, ['Bob'], [vote(2), vote(3, 1, 0)], 0],
    ['two of three accept', 3, ['Bob'], [vote(2), vote(3)], 1],
    ['one of four is too few', 4, ['Bob'], [vote(2)], 0],
    ['half of four accepts', 4, ['Bob'], [vote(2), vote(3)], 1],
    ['nobody counts twice, nor for themselves', 4, ['Bob'], [vote(2), vote(2), vote(1)], 0],
    ['each word counts for itself', 2, ['Bob', 'Buse'], [vote(2), vote(2, 2, 0)], 1],
    ['no word, no point', 2, [], [vote(2)], 0],
  ];

test('what friends have agreed on holds, though the version of their host tells it in the lobby alone', () => {
  const partySettings = { words: ['Pays'], rounds: 3, letter: 'B' };
  const { players, playersInfos, ...room } = partyOf(2);
  const friends = { launchWith: '2', hostParty: false, players, playersInfos, partySettings };
  const data = { idUserSend: 2, partyID: 7, playersSort: [1, 2], playersInfos };
  const start = roomEvents(bacTable).start_party({ data, playersConcerned: [1, 2] })!;
  const waiting = { ...room, players, playersInfos, friends, stage: 'lobby' };
  const event = { type: 'start_party', ...start } as const;
  const [{ table }] = roomStep(bacRules, waiting as unknown as Room<Bac>, event);
  assert.deepEqual([table.partySettings.letter, table.partySettings.rounds], ['B', 3]);
});

test('a word is worth a point when half of all players accept it', () => {
  for (const [what, players, words, votes, points] of cases) {
    const { table } = play(partyOf(players, words), stop, judgeNext(0), ...votes, ...timeUp);
    assert.equal(table.showResults, true, what);
    assert.deepEqual([table.ranksRound[0]?.nbPoints], [points], what);
  }
});

test('only those who can still judge count, unless an earlier version of the app counts with them', () => {
  for (const [what, left, votes, points] of [
    ['one of the two who are left accepts', '3', [vote(2)], 1],
    ['nobody has judged', '3', [], 0],
    ['who had judged before they left still counts', '2', [vote(2)], 0],
    ['an earlier version counts three', '3', [{ ...vote(2), newVersion: 1 } as BacPlay], 0],
  ] as const) {
    const judged = play(partyOf(3, ['Bob']), stop, judgeNext(0), ...votes);
    const players = judged.players.filter((id) => id !== left);
    const { table } = play({ ...judged, players }, ...timeUp);
    assert.equal(table.ranksRound[0]?.nbPoints, points, what);
  }
});

test('a page closes once everybody has judged, and only for the player who stands there', () => {
  const judging = play(partyOf(3, ['Bob', 'Buse']), stop, judgeNext(0));
  const almost = play(judging, vote(2), vote(3), vote(2, 2), vote(3, 1, 1, 2));
  assert.equal(almost.table.showResults, false);
  assert.equal(play(almost, vote(3, 2)).table.showResults, true);
  const withoutThem = { ...almost, players: ['1', '2'] };
  assert.equal(play(withoutThem, { type: 'gone', idUser: '3' }).table.showResults, true);
  // An earlier version goes on only as somebody judges, and all stay together.
  const mixed = { ...withoutThem, table: { ...almost.table, earlier: ['2'] } };
  assert.equal(play(mixed, { type: 'gone', idUser: '3' }).table.showResults, false);
  // The last word on the page before leaves the next one open.
  assert.equal(play(almost, judgeNext(1), vote(3, 2)).table.showResults, false);
});

test('rounds follow each other until the last, each with a letter of its own', () => {
  const ranking = play(partyOf(2, ['Bob'], 2), stop, judgeNext(0), vote(2), judgeNext(2));
  assert.equal(ranking.table.phase, 'ranking');
  const letter: BacPlay = { type: 'nextLetter', ...by(1), letter: 'K' };
  const next = play(ranking, letter, letter);
  const { currentRound, partySettings, answers, ranksFinal } = next.table;
  assert.deepEqual([next.stage, currentRound, partySettings.letter], ['opening', 2, 'K']);
  assert.deepEqual([answers, ranksFinal[0]?.nbPoints], [{}, 1]);
  assert.equal(play({ ...next, stage: 'playing' }, stop, judgeNext(2)).stage, 'end');
  const alphabet = [...'ABCDEFGHIJKLMNOPQRSTUVWXYZ'];
  assert.equal(drawLetter(alphabet.filter((each) => each !== 'Q')), 'Q');
  assert.ok(['école', 'Éléphant', 'Ecole'].every((word) => begins(word, 'E')));
  assert.deepEqual([begins('œuf', 'O'), begins('œuf', 'E'), begins('', 'E')], [true, false, false]);
});

test('what was written or judged without a line is told once there is one, unless it was heard', () => {
  const judging = play(partyOf(3, ['Bob']), stop, judgeNext(0));
  for (const [others, act] of [
    [partyOf(3), { type: 'write', category: 1, word: 'Bob' }],
    [
      { ...judging, me: { ...judging.me, idUser: '2' } },
      { type: 'judge', author: '1', category: 1, isValid: true },
    ],
  ] as const) {
    const before = play(others, act);
    for (const [told, count] of [
      [others, 1],
      [before, 0],
    ] as const) {
      const [back, ...effects] = bacStep(told, { type: 'caughtUp', before });
      assert.deepEqual(back.table.answers, before.table.answers);
      assert.equal(effects.filter((effect) => 'send' in effect).length, count);
    }
  }
});
