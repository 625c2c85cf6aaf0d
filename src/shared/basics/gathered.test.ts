import assert from 'node:assert/strict';
import { test } from 'node:test';
import { gathered, oneByOne } from './gathered';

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

test('of a crowd a few are asked about, one after the other', async () => {
  const asked: number[] = [];
  const ask = oneByOne(async (each: number) => asked.push(each), { pause: 5, most: 3 });
  const answers = await Promise.all([1, 2, 3, 4, 5].map(ask));
  assert.deepEqual(
    [asked, answers],
    [
      [1, 2, 3],
      [1, 2, 3, undefined, undefined],
    ],
  );
  assert.equal(await ask(6), 4);
});
