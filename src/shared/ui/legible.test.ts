import assert from 'node:assert/strict';
import { test } from 'node:test';
import { legible } from './legible';

test('a colour moves as far as it must to be read, and no further', () => {
  const cases = [
    // Already dark enough, or light enough.
    ['#7f0085', 'white', '#7f0085'],
    ['#00ff99', 'rgb(20, 24, 29)', '#00ff99'],
    ['#ef6c00', 'white', 'rgb(194,87,0)'],
    ['#F00', 'white', 'rgb(237,0,0)'],
    ['rgb(102,0,99)', 'rgb(20, 24, 29)', 'rgb(168,110,166)'],
    // Written in a way that only the screen knows.
    ['tomato', 'white', 'tomato'],
  ] as const;
  for (const [color, on, expected] of cases) assert.equal(legible(color, on), expected, color);
});
