import assert from 'node:assert/strict';
import { test } from 'node:test';
import { session } from '../net/session';
import { together } from './apart';

Object.assign(session, { idUserSession: '12' });

/** Rows as lists have them, and whether they show somebody who goes by 7. */
const rows: [what: string, row: unknown, isShown: boolean][] = [
  ['a content', { id: '1', typeContent: 'poll', id_user: '7' }, false],
  ['another one of that number', { id: '7', typeContent: 'poll', id_user: '1', pseudo: 'a' }, true],
  ['a question to them', { id: '1', id_user: '0', id_else_user: '7' }, false],
  [
    "the member's answer to them",
    { id: '1', typeContent: 'question_received', id_user: '7', id_else_user: '12', message: 'Oui' },
    true,
  ],
  ['what they pass on', { id: '1', id_user: '2', id_user_repost: '7' }, false],
  ['an anonymous comment', { id: '7', id_user: '', pseudo: '' }, true],
  ['a notification', { id: '7', id_user_send: '7' }, false],
  ['a member', { id: '7', id_user: '', pseudo: 'a', isFollowing: 0 }, false],
  ['a member of a ranking', { id: '7', pseudo: 'a' }, false],
  ['a group', { id: '7', title: 'a' }, true],
];

for (const [what, row, isShown] of rows) {
  test(`${what} ${isShown ? 'stays' : 'goes'} when its number or its member is blocked`, () =>
    assert.equal(together([row], ['7']).length, Number(isShown)));
}

test('of rows that stand side by side the others stay, and a list without them stays the same', () => {
  const pairs = [
    [
      { id: '7', pseudo: 'a' },
      { id: '8', pseudo: 'b' },
    ],
    [{ id: '7', pseudo: 'a' }],
  ];
  assert.deepEqual(together(pairs, ['7']), [[{ id: '8', pseudo: 'b' }]]);
  assert.equal(together(pairs, ['9']), pairs);
});
