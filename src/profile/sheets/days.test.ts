/*
 * Checks the day arithmetic behind the calendar: the limits for each end of a range, and the
 * layout of a month in weeks.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { End } from './days';
import { limitsOf, readDay, weeksOf, writeDay } from './days';

// Toronto lies west of Greenwich, so a joining day read as UTC would come out as 4 March and fail
// the first case. It is set before the dates below are made.
process.env.TZ = 'America/Toronto';
const today = new Date(2026, 11, 23);
const since = '2021-03-05';

test('the two ends of a range never cross, and both lie within the stay of the member', () => {
  const cases: [End, string | null, string | null, (string | null)[]][] = [
    ['dateMinSelected', null, null, ['05-03-2021', '23-12-2026', '05-03-2021']],
    ['dateMinSelected', '10-02-2023', '01-06-2024', ['05-03-2021', '01-06-2024', '10-02-2023']],
    ['dateMaxSelected', null, null, ['05-03-2021', '23-12-2026', '23-12-2026']],
    ['dateMaxSelected', '10-02-2023', null, ['10-02-2023', '23-12-2026', '23-12-2026']],
  ];
  for (const [end, dateMinSelected, dateMaxSelected, expected] of cases) {
    // limitsOf reads just the two dates; the other fields complete the type.
    const filter = { dateMinSelected, dateMaxSelected, contentsOrder: 1, typeContentsToShow: 1 };
    const { earliest, latest, first } = limitsOf(end, filter, since, today);
    assert.deepEqual([earliest && writeDay(earliest), writeDay(latest), writeDay(first)], expected);
  }
});

test('a month is laid out in weeks that begin on Monday', () => {
  const drawn = (month: string) =>
    weeksOf(readDay(month)).map((week) => week.map((day) => day?.getDate() ?? 0));
  // A Sunday first, and a February that fills its four weeks.
  assert.deepEqual(drawn('01-02-2026')[0], [0, 0, 0, 0, 0, 0, 1]);
  // 1 February 2026 is a Sunday, so six empty places come first: 6 + 28 = 34 days need five weeks,
  // the last with one place empty.
  assert.deepEqual(drawn('01-02-2026').at(-1), [23, 24, 25, 26, 27, 28, 0]);
  assert.equal(drawn('01-02-2027').length, 4);
});
