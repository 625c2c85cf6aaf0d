import assert from 'node:assert/strict';
import { test } from 'node:test';
import { themeFor } from './applyTheme';

test('the automatic theme is light by day', () => {
  const themes = [7, 8, 19, 20].map((hour) => themeFor('auto', hour));
  assert.deepEqual(themes, ['black', 'white', 'white', 'black']);
  assert.equal(themeFor('colored', 12), 'colored');
  assert.equal(themeFor('nonsense', 12), 'white');
});
