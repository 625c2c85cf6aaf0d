import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Room } from '../room/game';
import type { President, PresidentPlay } from './rules';
import { isFree, presidentEvents, presidentStep, presidentTable } from './rules';

const cardsPlayed = [{ card: '8C', rotate: '4deg' }];
const table = presidentTable({ cardsPlayed, userTurn: '1', cardTypePlaying: 0 })!;
const party = {
  stage: 'playing',
  partyID: '9',
  winners: null,
  me: { idUser: '1' },
  isSure: true,
  table,
};

test('a trick is cleared away once it is taken, not when somebody misses a turn', () => {
  const playerInfos = { idUser: 2 };
  for (const [skippedByUser, setNewCardGame, news, isClearing] of [
    [true, false, { is: 'passed', by: '1' }, false],
    [false, false, null, false],
    [true, { type: 'closeGame', playerInfos }, { is: 'closes', by: '2' }, true],
    [true, { type: 'beenSkipped', playerInfos }, { is: 'missed', by: '2' }, false],
  ] as const) {
    const partyInfos = { userTurn: 3, oldUserTurn: 1, skippedByUser, setNewCardGame };
    const told = { type: 'userSkip', partyID: 9, partyInfos };
    const event = presidentEvents.PRESIDENT_user_play(told) as PresidentPlay;
    const [next] = presidentStep(party as unknown as Room<President>, event);
    assert.deepEqual([next.table.news, next.table.isClearing], [news, isClearing]);
    assert.deepEqual([next.table.userTurn, next.table.cardsPlayed], ['3', cardsPlayed]);
  }
});

test('whoever was away as cards changed hands or were cleared away can play on', () => {
  for (const change of [{ shown: 0 }, { isClearing: true }]) {
    const before = { ...party, table: { ...table, ...change } } as unknown as Room<President>;
    const [back] = presidentStep(before, { type: 'missed' });
    assert.deepEqual([isFree(before), isFree(back)], [false, true]);
  }
});
