/*
 * Pins how counts, counted words and percentages are written in French and English.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { counted, percentShown, shortCount } from './counts';

test('counts stay short and exact as long as they have room', () => {
  // 9999 is still written out, as `k` begins at 10 × 1000; 12,380 / 1000 = 12.38 is rounded to
  // 12.4.
  const counts = [0, 999, 1000, 9999, 12_380, 250_000, 1_240_000];
  // French groups digits with a no-break space, which would look like a plain one in the expected
  // strings.
  const written = counts.map((count) => shortCount(count, 'FR').replaceAll('\u00a0', ' '));
  assert.deepEqual(written, ['0', '999', '1 000', '9 999', '12,4 k', '250 k', '1,2 M']);
  assert.deepEqual([shortCount(8950, 'EN'), shortCount(12_380, 'EN')], ['8,950', '12.4k']);
});

test('a number goes with its word, by the rules of the language', () => {
  const forms = 'note|notes';
  assert.deepEqual(
    [0, 1, 2].map((count) => counted(count, forms, 'FR')),
    ['0 note', '1 note', '2 notes'],
  );
  assert.equal(counted(0, forms, 'EN'), '0 notes');
  assert.equal(counted(12_380, forms, 'EN'), '12,380 notes');
});

test('a share has a decimal where it says something', () => {
  // Only a decimal of zero is dropped: `.0%` becomes `%`, while `.4%` stays.
  const shares = ['80.0%', '71.4%', '100.0%'];
  assert.deepEqual(
    shares.map((share) => percentShown(share, 'FR')),
    ['80%', '71,4%', '100%'],
  );
  assert.equal(percentShown('71.4%', 'EN'), '71.4%');
});
