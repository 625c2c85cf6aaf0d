import assert from 'node:assert/strict';
import { test } from 'node:test';
import { Sums } from './sums';

test('whatever the service counts is read by its own names', () => {
  const reply = {
    statusCode: 1,
    nbUsers: '48213',
    note: 'hier',
    sexe: { H: 12, F: '30', autre: null },
    lastDays: [{ date: '12/03', nb: '7' }, { date: '13/03', nb: 9 }, null],
    perHour: [3, 0],
    empty: [],
  };
  assert.deepEqual(Sums(reply), {
    figures: [{ name: 'nbUsers', value: 48213 }],
    groups: [
      {
        title: 'sexe',
        sums: [
          { name: 'H', value: 12 },
          { name: 'F', value: 30 },
        ],
        isCourse: false,
      },
      {
        title: 'lastDays',
        sums: [
          { name: '12/03', value: 7 },
          { name: '13/03', value: 9 },
        ],
        isCourse: true,
      },
      {
        title: 'perHour',
        sums: [
          { name: '1', value: 3 },
          { name: '2', value: 0 },
        ],
        isCourse: true,
      },
    ],
  });
  assert.equal(Sums(null), undefined);
});
