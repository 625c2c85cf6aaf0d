import assert from 'node:assert/strict';
import { test } from 'node:test';
import { forgive, hasEnoughOf, rangInVain } from './patience';

test('who is refused, or hangs up twice within a minute, rings again after three minutes or when called', () => {
  const seconds = (count: number) => 1_700_000_000_000 + count * 1000;
  const hasEnough = (count: number) => hasEnoughOf('7', seconds(count));
  rangInVain('7', false, seconds(0));
  rangInVain('7', false, seconds(70));
  assert(!hasEnough(71));
  rangInVain('7', false, seconds(100));
  assert(hasEnough(101) && hasEnough(270) && !hasEnough(290));
  assert(!hasEnoughOf('8', seconds(101)));

  rangInVain('7', true, seconds(300));
  assert(hasEnough(301));
  forgive('7');
  assert(!hasEnough(302));
});
