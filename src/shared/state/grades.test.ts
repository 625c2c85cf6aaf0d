import assert from 'node:assert/strict';
import { test } from 'node:test';
import { gradeIn, hasGrade, hasHighGrade } from './grades';
import { dispatch, getState } from './store';

test('the highest grade counts, in whatever order they came', () => {
  const cases: [won: string[], counts: string | null, sees: boolean][] = [
    [[], null, false],
    [['premium'], 'premium', false],
    [['premium', 'detective'], 'detective', true],
    [['detective', 'premium'], 'detective', true],
    [['vip', 'premium', 'detective'], 'vip', true],
  ];
  for (const [won, counts, sees] of cases) {
    dispatch({ type: 'RESET_ALL_STATE' });
    const rewards = won.map((value) => ({ type: 'grade', value }));
    dispatch({ type: 'ADD_USER_REWARDS', rewards });
    const state = getState();
    assert.deepEqual(
      [gradeIn(state), hasGrade(state), hasHighGrade(state)],
      [counts, counts !== null, sees],
    );
  }
});
