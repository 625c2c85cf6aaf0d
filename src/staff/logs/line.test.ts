import assert from 'node:assert/strict';
import { test } from 'node:test';
import { contentsOf, LogLine } from './line';

const cases: [typeContent: string, links: string[]][] = [
  ['poll', ['poll 1']],
  ['poll_photos', ['poll_photos 1']],
  ['poll_photos_comment', ['poll_photos 1', 'poll_photos_comment 2']],
  ['question_answer', ['question 1', 'question_comment 2']],
  ['opinion_reply', ['likeornot 1', 'likeornot_comment 2', 'likeornot_reply 3']],
  ['story', []],
  ['', []],
];

test('a comment that was refused leads to its content alone', () => {
  const refused = { id: 9, typeContent: 'poll_comment', idContent: 1, idUnderContent: 0 };
  assert.equal(contentsOf(LogLine(refused)!).length, 1);
});

test('a line leads to each content that it is about', () => {
  for (const [typeContent, links] of cases) {
    const line = LogLine({
      id: 9,
      typeContent,
      idContent: 1,
      idUnderContent: 2,
      idUnderAnswers: 3,
    })!;
    assert.deepEqual(
      contentsOf(line).map((link) => `${link.typeContent} ${link.idContent}`),
      links,
    );
  }
});
