import assert from 'node:assert/strict';
import { test } from 'node:test';
import { amountIn, raised, scorePicture } from './score';

test('a group earns its badge, and keeps the highest one', () => {
  const badges = { 0: 1, 99: 1, 100: 2, 499: 2, 500: 3, 4999: 4, 49999: 9, 50000: 'max' };
  for (const [score, badge] of Object.entries({ ...badges, Max: 'max', '': 1 })) {
    assert.equal(scorePicture(score), `score/score_${badge}`, score);
  }
  assert.deepEqual([raised('940', 33), raised('MAX', 33)], ['973', 'MAX']);
});

test('only a whole number is an amount', () => {
  const typed = ['30', ' 30 ', '1,5', '1.5', '-3', '1e3', '', 'trente'];
  assert.deepEqual(typed.map(amountIn), [30, 30, null, null, null, null, null, null]);
});
