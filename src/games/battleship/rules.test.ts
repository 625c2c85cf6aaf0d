import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Duel, DuelEvent } from '../duel/game';
import { noParty } from '../duel/meet';
import { step } from '../duel/step';
import { isFleet, moved, startingFleet } from './fleet';
import type { Move } from './rules';
import { Board, isSunk, Move as MoveShape, play, ready, rules, timeUp, told } from './rules';

const [a, b] = [{ idUser: 'a' }, { idUser: 'b' }];
const start = { me: a, other: b, turn: 'both', userStartToPlay: 'a', board: rules.empty };

/** Moves one after the other, with what follows from each. */
function played(...moves: [move: Move, by: string][]): Duel<Board> & { winner?: string | null } {
  let duel = start as unknown as Duel<Board> & { winner?: string | null };
  for (const [move, by] of moves) {
    let next: Move | undefined = move;
    while (next) {
      const done = play(duel, next, by);
      assert.ok(done, JSON.stringify(next));
      duel = { ...duel, board: done.board, turn: done.turn ?? null, winner: done.winner };
      next = done.then?.move;
    }
  }
  return duel;
}

const fleet: Move = { setReady: 1, boats: startingFleet };
const both = [
  [fleet, 'b'],
  [fleet, 'a'],
] as const satisfies [Move, string][];
const at = (cellCol: number, cellRow: number): Move => ({ cellCol, cellRow });

test('boats turn and move where there is room, and stay on the board', () => {
  const [placed] = moved(startingFleet, 'A', { currentXIndex: 12, currentYIndex: 9 });
  assert.deepEqual([placed!.currentXIndex, placed!.currentYIndex], [9, 5]);
  // Another boat lies there.
  assert.equal(moved(startingFleet, 'B', { currentXIndex: 0 }), startingFleet);
  assert.equal(moved(startingFleet, 'A', { boatRotate: true }), startingFleet);
  assert.equal(moved(startingFleet, 'E', { boatRotate: true })[4]!.boatRotate, true);
  // It isn't shifted to fit in.
  const edge = moved(startingFleet, 'E', { currentXIndex: 9 });
  assert.equal(moved(edge, 'E', { boatRotate: true }), edge);
  assert.equal(isFleet(startingFleet.slice(1)), false);
  const boats = startingFleet.map((boat) => ({ ...boat, currentYIndex: 7 }));
  assert.equal(MoveShape({ setReady: 1, boats }), undefined);
});

test('whoever was ready first fires first; messages may have crossed', () => {
  const duel = played([fleet, 'a']);
  const { turn, isOpen } = play(duel, fleet, 'b')!;
  assert.deepEqual([turn, isOpen], ['a', true]);
  assert.equal(played(...both).turn, 'b');
});

test('a hit lets a player fire again, and the last boat decides', () => {
  assert.equal(played(...both, [at(0, 0), 'b']).turn, 'b');
  assert.equal(played(...both, [at(9, 9), 'b']).turn, 'a');
  const again = played(...both, [at(0, 0), 'b']);
  assert.equal(play(again, at(0, 0), 'b'), null);
  assert.equal(play(again, at(0, 10), 'b'), null);

  const squares = startingFleet.flatMap(({ nb }, column) =>
    Array.from({ length: nb }, (_, row): [Move, string] => [at(column, row), 'b']),
  );
  assert.equal(played(...both, ...squares.slice(0, -1)).winner, undefined);
  const { winner, board } = played(...both, ...squares);
  assert.equal(winner, 'b');
  assert.ok(board.own.boats.every((boat) => isSunk(boat, board.own)));
});

test('who comes back finds both waters as the other has kept them', () => {
  const duel = played(...both, [at(0, 0), 'b'], [at(9, 9), 'b']);
  const theirs = { ...rules.empty, ...Board(told(duel)) };
  assert.deepEqual(theirs.others.shots, duel.board.own.shots);
  assert.deepEqual(theirs.own.boats.length, 5);
  assert.deepEqual(MoveShape(ready(startingFleet)), fleet);
});

test('who comes back while a rocket flies is told where it has landed', () => {
  const ask = { type: 'ASK_INFOS_CURRENT_PARTY', idUser: 'b', idElseUser: 'a' };
  const duel = { ...noParty(rules), ...played(...both), stage: 'playing', partyID: '7' };
  const isTold = (isMoving: boolean) =>
    step(rules, { ...duel, isMoving } as Duel<Board>, ask as DuelEvent<Board, Move>)
      .slice(1)
      .some((effect) => 'send' in effect);
  assert.deepEqual([isTold(true), isTold(false)], [false, true]);
});

test('a rocket that was fired in time counts, though the clock runs out as it flies', () => {
  const duel = { ...noParty(rules), ...played(...both), stage: 'playing', turn: 'a', timer: 0 };
  const resultOf = (isMoving: boolean) =>
    step(rules, { ...duel, isMoving } as Duel<Board>, { type: 'tick' })[0].result;
  assert.deepEqual([resultOf(true), resultOf(false)?.winner], [null, 'b']);
});

test('who has not placed their boats in time has lost', () => {
  assert.equal(timeUp(played()).winner, null);
  assert.equal(timeUp(played([fleet, 'b'])).winner, 'b');
  const { board, then } = timeUp(played([fleet, 'a']));
  assert.equal(play({ ...played(), board }, then!.move, 'a')?.winner, 'a');
});
