import assert from 'node:assert/strict';
import { test } from 'node:test';
import { clipHeard, holdSilence } from './hearAlone';

test('a clip that ends breaks no silence that another one still needs', () => {
  const recorded = holdSilence();
  const played = holdSilence();
  recorded();
  recorded();
  assert.equal(clipHeard.get(), true);
  played();
  assert.equal(clipHeard.get(), false);
});
