import assert from 'node:assert/strict';
import { test } from 'node:test';
import { clearTexts, readText } from '../../platform/storage';
import { endSession } from '../net/session';
import { number } from '../net/shapes';
import { keptList } from './keptList';

test('two changes at once both stay; none that waits as a member leaves reaches the next', async () => {
  const place = 'numbers';
  const kept = keptList(place, number);
  void kept.change((numbers) => [...numbers, 1]);
  await kept.change((numbers) => [...numbers, 2]);
  assert.deepEqual(await kept.read(), [1, 2]);

  void kept.change((numbers) => [...numbers, 3]);
  endSession();
  await clearTexts();
  await kept.change((numbers) => [...numbers, 4]);
  assert.equal(await readText(place), '[4]');
});
