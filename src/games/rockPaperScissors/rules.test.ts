import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Duel, DuelEvent } from '../duel/game';
import { tellStanding } from '../duel/standing';
import { step } from '../duel/step';
import type { Board, Move } from './rules';
import { play, report, rules, scoreOf, timeUp } from './rules';

const [a, b] = [{ idUser: 'a' }, { idUser: 'b' }];
const duelOf = (board: object, timer = 5) =>
  ({
    ...{ me: a, other: b, partyID: '7', stage: 'playing', turn: 'both', isSure: true, sent: [] },
    ...{ timer, board: { ...rules.empty, ...board } },
  }) as unknown as Duel<Board>;

/** What the opponent hears who asks how it stands. */
const told = (duel: Duel<Board>) =>
  tellStanding(rules, duel).map((effect) => ('send' in effect ? effect.send : ''));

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
  const { winner, left, acts } = timeUp(duelOf({ roundsElseUser: [1] }));
  assert.deepEqual([winner, left], ['b', 'a']);
  // The service is told who has let the time pass.
  assert.deepEqual(acts, [{ send: 'RPS_user_party_leave', data: { idUser: 'a' } }]);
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
  // Earlier versions of the app don't say for which round.
  const judged = duelOf({ phase: 'judged', roundsElseUser: [1] });
  assert.deepEqual(play(judged, { item: 2, roundNb: 0 }, 'b')?.board.roundsElseUser, [1, 2]);
});

test('what was chosen for one round is not told again in the next', () => {
  // Earlier versions of the app would take it for a choice there.
  const before = duelOf({ phase: 'judged', rounds: [2], roundsElseUser: [1] });
  const sent = [{ move: { item: 2, roundNb: 1 }, on: null }];
  const next = { type: 'follows', move: { next: 'round' }, by: 'a' } as const;
  const [second] = step(rules, { ...before, sent }, next);
  assert.deepEqual(told(second), ['RPS_SENDED_INFOS_CURRENT_PARTY']);
});

test('whoever is in another app for too long has lost, though their line hears how it goes on', () => {
  const infosParty = {
    isUserTurn: null,
    turn: null,
    timer: 8,
    moves: 0,
    partyStatus: 2,
    partyWinnerID: null,
  };
  const pair = { idUser: 'b', idElseUser: 'a', partyID: '' };
  const told = { ...pair, infosParty, board: { roundNb: 1 } };
  const goesOn = { type: 'SENDED_INFOS_CURRENT_PARTY', ...told } as const;
  const events: DuelEvent<Board, Move>[] = [
    { type: 'away', at: 1000 },
    goesOn,
    { type: 'back', at: 12_000 },
    goesOn,
  ];
  const before = { ...duelOf({}), isSure: false };
  const { result } = events.reduce((now, event) => step(rules, now, event)[0], before);
  assert.deepEqual(result, { winner: 'b', left: 'a' });
});

test('an earlier version of the app comes to the end of a party that somebody has left', () => {
  const ended = (left: string, winner: string) => ({ ...duelOf({}), result: { left, winner } });
  assert.deepEqual(told(ended('a', 'b')), ['RPS_DELETE_PLAYER']);
  // It judges a round in which the other one alone has chosen.
  assert.deepEqual(told(ended('b', 'a')), ['RPS_SENDED_INFOS_CURRENT_PARTY', 'RPS_play']);
});
