import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Party } from './party';
import { isOver, scoreOf, step } from './party';
import type { Question } from './records';

const questions = [1, 2, 3, 4, 1].map(
  (goodAnswer, at) => ({ id: `${at}`, goodAnswer }) as Question,
);

test('each question counts once, whoever answers first: a finger, the bell or the way out', () => {
  let party: Party | null = null;
  let told = 0;
  const tell = (event: Parameters<typeof step>[1]) => {
    const [next, ...effects] = step(party, event);
    party = next;
    told += effects.filter((effect) => 'choice' in effect).length;
  };
  tell({ type: 'start', questions });
  for (const choice of [1, 2, 3, 1]) {
    tell({ type: 'choose', choice });
    tell({ type: 'choose', choice: 0 });
    tell({ type: 'away', at: 0 });
    tell({ type: 'next' });
  }
  tell({ type: 'away', at: 0 });
  tell({ type: 'choose', choice: 1 });
  tell({ type: 'next' });
  tell({ type: 'closed' });
  assert.equal(told, questions.length);
  assert.ok(isOver(party!));
  assert.deepEqual(scoreOf(party!), { right: 3, wrong: 2, completed: 80, points: 30, doro: 6 });
});
