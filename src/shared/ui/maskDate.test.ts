import assert from 'node:assert/strict';
import { test } from 'node:test';
import { maskDate } from './maskDate';

test('a date gets its dashes while it is typed, changed or pasted', () => {
  const cases = {
    '': '',
    '3': '3',
    '31': '31',
    '311': '31-1',
    '31-1': '31-1',
    '31-': '31',
    '31-122': '31-12-2',
    '31-12-20011': '31-12-2001',
    '31/12/2001': '31-12-2001',
    'a 3 b': '3',
  };
  for (const [typed, shown] of Object.entries(cases)) assert.equal(maskDate(typed), shown);
});
