import assert from 'node:assert/strict';
import { test } from 'node:test';
import { session } from '../net/session';
import type { UserLook } from '../state/records';
import { memberMark } from './memberMark';
import { storyRing } from './storyRing';

test('a member shows the first mark they have a right to', () => {
  const known = {
    verifiedUsers: ['1'],
    allSuperUsers: { fondator: ['1', '2'], admin: ['2', '3'], moderator: ['4'] },
  };
  const all = { isMiss: true, isMister: true, vip: true, detective: true, premium: true };
  const grades = { ...all, isMiss: false, isMister: false, userYear: 9, isNew: true };
  const cases: [Partial<UserLook>, id: string, mark: string | null, titlesFirst?: true][] = [
    [{ ...all, badge: '-1' }, '1', null],
    [{ ...all, badge: '-1' }, '1', 'miss', true],
    [{ ...grades, badge: '-1' }, '1', null, true],
    [{ ...all, badge: '12' }, '1', 'miss'],
    [{ isMister: true, badge: '12' }, '1', 'mister'],
    [{ ...grades, badge: '12' }, '1', 'badge'],
    [{ ...grades, badge: null }, '1', 'verified'],
    [grades, '2', 'fondateur'],
    [grades, '3', 'admin'],
    [grades, '4', 'modo'],
    [grades, '5', 'vip'],
    [{ ...grades, vip: false }, '5', 'detective'],
    [{ premium: true, userYear: 2 }, '5', 'premiumBadge'],
    [{ userYear: 9, isNew: true }, '5', 'badgeUsers/year5'],
    [{ userYear: 1 }, '5', 'badgeUsers/year1'],
    [{ userYear: 0, isNew: true }, '5', 'badgeUsers/newBadge'],
    [{ userYear: 0 }, '5', null],
  ];
  for (const [user, id, mark, titlesFirst] of cases) {
    assert.equal(memberMark(user, id, known, titlesFirst), mark, JSON.stringify([user, id]));
  }
});

test('the ring of stories turns grey with the newest one, never for oneself', () => {
  session.idUserSession = '9';
  const storiesOf = (id_user: string) => ({
    id_user,
    stories: ['10', '11'].map((id) => ({ story: { id } })),
  });
  const ring = (id: string, seen: string[]) =>
    storyRing(
      {
        dataStories: [storiesOf('7'), storiesOf('9')],
        storiesViewed: [{ idUserStory: id, stories: seen }],
      } as unknown as Parameters<typeof storyRing>[0],
      id,
    );
  assert.equal(ring('8', []), null);
  assert.equal(ring('7', ['10']), 'new');
  assert.equal(ring('7', ['10', '11']), 'seen');
  assert.equal(ring('9', ['10', '11']), 'new');
});
