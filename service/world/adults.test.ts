import assert from 'node:assert/strict';
import { test } from 'node:test';
import { yearsSince } from './adults';

test('Members are a year older from their birthday on, also on the last and the first day of the year', (t) => {
  t.mock.timers.enable({ apis: ['Date'] });
  const ages: [now: string, born: string, age: number][] = [
    ['2026-12-30T23:59:00Z', '2008-12-31', 17],
    ['2026-12-31T00:00:00Z', '2008-12-31', 18],
    ['2026-12-31T23:59:00Z', '2009-01-01', 17],
    ['2027-01-01T00:00:00Z', '2009-01-01', 18],
  ];
  for (const [now, born, age] of ages) {
    t.mock.timers.setTime(Date.parse(now));
    assert.equal(yearsSince(born), age, `${born} at ${now}`);
  }
});
