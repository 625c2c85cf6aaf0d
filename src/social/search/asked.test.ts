import assert from 'node:assert/strict';
import { test } from 'node:test';
import { nothingAsked, submitted, typed } from './asked';

test('a text is searched from its third letter, or when the member asks for it', () => {
  const onUsers = { ...nothingAsked, page: 1 };
  const cases = [
    [typed('ca', onUsers), true, false, 1],
    [typed(' ca ', onUsers), true, false, 1],
    [typed('cam', onUsers), true, true, 1],
    [typed('', onUsers), true, false, 0],
    [submitted('c', onUsers), false, true, 1],
    [submitted('  ', onUsers), false, false, 0],
    [typed('#voyage', onUsers), true, true, 3],
    [typed('#voyage été', onUsers), true, true, 1],
    [submitted('voyage#', onUsers), false, true, 1],
  ] as const;
  for (const [asked, focused, searched, page] of cases) {
    assert.deepEqual([asked.focused, asked.searched, asked.page], [focused, searched, page]);
  }
});
