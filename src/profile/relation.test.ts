/*
 * Runs one table of situations through `mainAction`, `isLocked` and `lackOf`, to pin down which
 * obstacle wins when several hold at once. Each row names what departs from a public, unrelated
 * member.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { session } from '../shared/net/session';
import { isLocked, lackOf, mainAction } from './relation';

const stranger = {
  id: '2',
  isPrivate: false,
  followStatus: false,
  sendFollowRequest: false,
  beenBlocked: false,
  isHidden: false,
};
const free = { isBlocked: false, isSuspended: false };

test('the first thing that stands between two members decides what a profile offers', () => {
  // Makes '1' the viewer's own id, so a case with that id is about oneself, while the stranger's
  // '2' is somebody else.
  session.idUserSession = '1';
  const cases = [
    // What is so, the first button, whether the lists are closed, and why with and without rows.
    [{}, 'follow', false, 'filtered', 'nothing'],
    [{ id: '1' }, 'edit', false, 'filtered', 'nothingOwn'],
    [{ id: '1', isPrivate: true }, 'edit', false, 'filtered', 'nothingOwn'],
    [{ id: '1', isSuspended: true }, 'edit', false, null, null],
    [{ followStatus: true, isPrivate: true }, 'following', false, 'filtered', 'nothing'],
    [{ isPrivate: true }, 'follow', true, 'private', 'private'],
    [{ isPrivate: true, sendFollowRequest: true }, 'asked', true, 'asked', 'asked'],
    [{ isHidden: true }, 'follow', true, 'hidden', 'nothing'],
    [{ isHidden: true, isPrivate: true }, 'follow', true, 'private', 'private'],
    [{ isBlocked: true, isPrivate: true }, null, true, 'blocked', 'blocked'],
    [{ beenBlocked: true, isBlocked: true }, 'block', true, 'restricted', 'restricted'],
    [{ beenBlocked: true, followStatus: true }, 'block', true, 'restricted', 'restricted'],
  ] as const;
  // The same changes are spread into the member and the relation, so a case needn't say which of
  // the two a field belongs to. `lackOf` is asked with 3 rows and with 0: a hidden member gives
  // 'hidden' for the first and 'nothing' for the second.
  for (const [so, action, locked, withRows, withoutRows] of cases) {
    const owner = { ...stranger, ...so };
    const relation = { ...free, ...so };
    assert.deepEqual(
      [
        mainAction(owner, relation),
        isLocked(owner, relation),
        lackOf(owner, relation, 3),
        lackOf(owner, relation, 0),
      ],
      [action, locked, withRows, withoutRows],
      JSON.stringify(so),
    );
  }
});
