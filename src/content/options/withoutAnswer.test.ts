import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Written } from './openOptions';
import { withoutAnswer } from './withoutAnswer';

const cases: [answer: string, before: object, after: object][] = [
  [
    'a vote in a poll',
    { typeContent: 'poll', voted: 'answer2', nbVotes: 9, answer1vote: 4, answer2vote: 5 },
    { voted: null, nbVotes: 8, answer2vote: 4 },
  ],
  [
    'a vote in a duel',
    { typeContent: 'poll_photos', voted: 3, nbVotes: 9, nbVotesPhoto1: 4, nbVotesPhoto3: 5 },
    { voted: 0, nbVotes: 8, nbVotesPhoto3: 4 },
  ],
  [
    'a value on a bar',
    { typeContent: 'opinion', userReact: 37, emoji_single: '🔥', totalReact: 5, percent: 120 },
    { userReact: -1, totalReact: 4, percent: 83 },
  ],
  [
    'an unlike',
    { typeContent: 'opinion', userReact: 0, totalReact: 5, numberLiked: 3, numberUnliked: 2 },
    { userReact: -1, totalReact: 4, numberUnliked: 1 },
  ],
  ['nothing', { typeContent: 'poll', voted: null, nbVotes: 9 }, {}],
];

for (const [answer, before, after] of cases) {
  test(`taken back: ${answer}`, () =>
    assert.deepEqual(withoutAnswer(before as Written), { ...before, ...after }));
}
