/*
 * Checks the rules behind the information page and the activity requests without drawing anything:
 * which actions are offered, how a rating is graded, and how answers move members between lists.
 * The functions under test take plain values, so each case is a neutral starting point with a few
 * fields changed.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Viewer, Viewers } from './activityViewers';
import { afterAnswer } from './activityViewers';
import { actionsOf, gradeOf } from './infos';

const somebody = { private: false, followStatus: false, hasBeenBlocked: false, isUserBFF: false };
/**
 * Nothing stands between the two members here, so a case names just what differs. Its fields are
 * spread last and win.
 */
const stranger = {
  isOwn: false,
  isBlocked: false,
  isService: false,
  isSuperAdmin: false,
  viewerIsSuperAdmin: false,
  hasAsked: false,
};

test('what can be done with a member depends on how the two stand to each other', () => {
  // The order counts as well: `actionsOf` follows the key order of its record, so moving a key
  // there breaks these strings.
  const all = 'favorite share notifications mask askBFF report block';
  // What is left when the account is closed or blocked: favorite, notifications and askBFF need a
  // near member.
  const far = 'share mask report block';
  const cases: [string, Partial<typeof somebody>, Partial<typeof stranger>, string][] = [
    ['a public account', {}, {}, all],
    ['oneself', {}, { isOwn: true }, ''],
    ['who has blocked the member', { hasBeenBlocked: true }, {}, ''],
    ['whom the member has blocked', {}, { isBlocked: true }, far],
    ['a private account', { private: true }, {}, far],
    ['a private account that is followed', { private: true, followStatus: true }, {}, all],
    ['who has a best friend', { isUserBFF: true }, {}, all.replace(' askBFF', '')],
    ['who was asked already', {}, { hasAsked: true }, all.replace(' askBFF', '')],
    ['the service itself', {}, { isService: true }, 'favorite share notifications'],
    ['the highest staff', {}, { isSuperAdmin: true }, all.replace(' mask', '')],
    ['seen by the highest staff', {}, { viewerIsSuperAdmin: true }, `${all} interests`],
  ];
  for (const [who, infos, standing, actions] of cases) {
    const found = actionsOf({ ...somebody, ...infos }, { ...stranger, ...standing });
    assert.equal(found.join(' '), actions, who);
  }
});

test('a rating is poor below 4, good from 7 on, and nothing before the first one', () => {
  // Tries both sides of each limit: 3.9 is still poor and 4 is fair, 6.9 is still fair and 7 is
  // good.
  const grades = [3.9, 4, 6.9, 7].map((avgReview) => gradeOf({ nbReview: 2, avgReview }));
  assert.deepEqual(grades, ['poor', 'fair', 'fair', 'good']);
  // Without the check on the count, an average of 0 would be graded poor.
  assert.equal(gradeOf({ nbReview: 0, avgReview: 0 }), 'none');
});

test('answers that come back in any order each move their own member', () => {
  const [ada, ben, cem] = ['ada', 'ben', 'cem'].map((id) => ({
    id,
    pseudo: id,
    nom: id,
    profile_img: '',
  })) as [Viewer, Viewer, Viewer];
  const asked: Viewers = { usersAsked: [ada, ben, cem], usersAutorized: [] };
  // Ben is accepted first and Ada second. The latest goes to the front, hence [ada, ben], and Cem,
  // who has no answer yet, keeps asking.
  const answered = afterAnswer(afterAnswer(asked, ben, 'acceptActivity'), ada, 'acceptActivity');
  assert.deepEqual(answered, { usersAsked: [cem], usersAutorized: [ada, ben] });
  assert.deepEqual(afterAnswer(answered, ada, 'deleteActivity').usersAutorized, [ben]);
});
