import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Duel } from '../duel/game';
import type { Board } from './rules';
import { play, report, rules, scoreOf, timeUp } from './rules';

const [a, b] = [{ idUser: 'a' }, { idUser: 'b' }];
const duelOf = (board: object, timer = 5) =>
  ({ me: a, other: b, timer, board: { ...rules.empty, ...board } }) as unknown as Duel<Board>;

test('paper beats rock, rock scissors, scissors paper; a tie is a point for both', () => {
  const cases: [rounds: number[], roundsElseUser: number[], score: [number, number]][] = [
    [[2], [1], [1, 0]],
    [[1], [3], [1, 0]],
    [[3], [2], [1, 0]],
    [[1], [2], [0, 1]],
    [
      [1, 2, 3],
      [1, 2, 3],
      [3, 3],
    ],
    [
      [2, 2, 1],
      [1, 1, 2],
      [2, 1],
    ],
  ];
  for (const [rounds, roundsElseUser, score] of cases) {
    const { board } = duelOf({ rounds, roundsElseUser, roundNb: rounds.length, phase: 'judged' });
    assert.deepEqual(scoreOf(board), score);
  }
});

test('who chooses nothing loses, though a choice may come late', () => {
  assert.equal(timeUp(duelOf({})).winner, null);
  const { winner, left } = timeUp(duelOf({ roundsElseUser: [1] }));
  assert.deepEqual([winner, left], ['b', 'a']);
  const { board, then } = timeUp(duelOf({ rounds: [1] }));
  assert.equal(play(duelOf(board), { item: 2, roundNb: 1 }, 'b')?.board.phase, 'showing');
  assert.equal(play(duelOf(board), then!.move, 'a')?.winner, 'a');
});

test('one device tells of a party that nobody has won, and whether it was played to its end', () => {
  const end = (phase: string, userStartToPlay: string) =>
    report({ ...duelOf({ phase }), userStartToPlay }, null);
  assert.deepEqual(end('judged', 'a'), { idElseUser: 'b', id_winner: -1 });
  assert.deepEqual(end('choosing', 'a'), {});
  assert.equal(end('judged', 'b'), null);
  // The other device may have shown the last round first.
  const signs = { rounds: [1, 2, 3], roundsElseUser: [1, 2, 3], roundNb: 3 };
  const { board, winner } = rules.judge!(duelOf({ ...signs, phase: 'showing' }), true);
  assert.deepEqual([board?.phase, winner], ['judged', null]);
});

test('a sign is chosen while there is time, and not once both are shown', () => {
  const second = { item: 2, roundNb: 2 };
  const first = { item: 2, roundNb: 1 };
  assert.equal(play(duelOf({}, 0), first, 'a'), null);
  assert.equal(play(duelOf({ roundNb: 2 }), first, 'a'), null);
  assert.equal(play(duelOf({ phase: 'showing' }), first, 'b'), null);
  assert.deepEqual(play(duelOf({ phase: 'judged' }), second, 'b')?.board.roundsElseUser[1], 2);
  assert.equal(play(duelOf({}), { item: 2, roundNb: 4 }, 'b'), null);
});
