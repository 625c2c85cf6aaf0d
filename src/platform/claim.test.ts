import assert from 'node:assert/strict';
import { test } from 'node:test';
import { claim, isClaimed } from './claim';

test('a browser that refuses locks lets its tab be at whatever it begins', async () => {
  const refuse = () => Promise.reject(new DOMException('', 'SecurityError'));
  const value = { locks: { request: refuse, query: refuse } };
  Object.defineProperty(globalThis, 'navigator', { configurable: true, value });
  assert.equal(await isClaimed('story 1'), false);
  assert.notEqual(await claim('story 1'), null);
});
