import assert from 'node:assert/strict';
import { test } from 'node:test';
import { gathered } from './gathered';

test('thousands who come one after the other are answered by two questions, the last by a new one', async () => {
  let questions = 0;
  const ask = gathered(async () => (questions += 1), 100);
  const answers: Promise<number>[] = [];
  for (let each = 0; each < 1000; each += 1) {
    answers.push(ask());
    // Time stands still meanwhile.
    await null;
  }
  assert.deepEqual([...new Set(await Promise.all(answers))], [1, 2]);
  assert.equal(await ask(), 3);
});
