import assert from 'node:assert/strict';
import { test } from 'node:test';
import { readStake } from './stakes';

test('only whole Doro that the member has can be staked', () => {
  const typed: [string, ReturnType<typeof readStake>][] = [
    ['100', 100],
    [' 1 000 ', 1000],
    ['007', 7],
    ['1200', 1200],
    ['', 'empty'],
    ['  ', 'empty'],
    ['0', 'empty'],
    ['1.5', 'notWhole'],
    ['1,5', 'notWhole'],
    ['-20', 'notWhole'],
    ['1e3', 'notWhole'],
    ['beaucoup', 'notWhole'],
    ['1201', 'tooMuch'],
    ['99999999999999999999', 'tooMuch'],
  ];
  for (const [text, stake] of typed) assert.equal(readStake(text, 1200), stake, text);
});
