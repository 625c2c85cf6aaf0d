import assert from 'node:assert/strict';
import { test } from 'node:test';
import { filmTime } from './filmTime';

test('hours show only where there are some', () => {
  assert.deepEqual([0, 75.9, 3725].map(filmTime), ['0:00', '1:15', '1:02:05']);
});
