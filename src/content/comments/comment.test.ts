import assert from 'node:assert/strict';
import { test } from 'node:test';
import { Comment, rightsOnComment, rightsOnReply, withReaction } from './comment';

const comment = (fields: object) => Comment({ id: 1, id_user: 7, ...fields })!;

test('what a member may do depends on whose comment, content and question it is', () => {
  const may = (rights: object) =>
    Object.entries(rights)
      .filter(([, allowed]) => allowed)
      .map(([name]) => name)
      .join(' ');
  const poll = { typeContent: 'poll', id_user: '3' };
  const question = { typeContent: 'question_received', id_user: '3', id_else_user: '4' };
  const cases = [
    ['author of both', poll, '3', 3, 'pin edit remove'],
    ['author of the comment', poll, '7', 7, 'edit remove'],
    ['author of the content', poll, '3', 7, 'pin remove report'],
    ['anybody', poll, '9', 7, 'report'],
    ['author of an answer', question, '7', 7, 'remove'],
    ['who was asked', question, '4', 7, 'remove report'],
    ['who asked', question, '3', 7, 'report'],
  ] as const;
  for (const [who, under, me, author, expected] of cases) {
    assert.equal(may(rightsOnComment(comment({ id_user: author }), under, me)), expected, who);
  }
  const to = comment({ id_user: 5 });
  assert.equal(may(rightsOnReply(comment({}), to, '7')), 'edit remove');
  assert.equal(may(rightsOnReply(comment({}), to, '5')), 'remove report');
  assert.equal(may(rightsOnReply(comment({}), to, '3')), 'report');
});

test('a reaction is counted once, and taken back whole', () => {
  const before = comment({ liked: 0, nbLikes: '2', likesTypes: ['1', 4] });
  const after = withReaction(before, 4);
  assert.deepEqual([after.liked, after.nbLikes, after.likesTypes], [4, 3, ['1', '4', '4']]);
  const back = withReaction(after, 0);
  assert.deepEqual([back.liked, back.nbLikes, back.likesTypes], [0, 2, ['1', '4']]);
});
