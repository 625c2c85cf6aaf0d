/*
 * Checks the rules of the menu's cards at their edges; luck and pick are arguments, so nothing
 * here depends on chance.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { cardsFor, drawCard } from './cards';

test('one card more is drawn now and then, and never asks again for a review', () => {
  assert.equal(drawCard(35, 0, false), null);
  // 34 is the last luck that draws a card, 35 the first that doesn't.
  const drawn = (hasReviewed: boolean) =>
    [0, 1, 2, 3].map((pick) => drawCard(34, pick, hasReviewed));
  assert.deepEqual(drawn(false), ['referral', 'questionsSend', 'reviewApp', 'gigswonAds']);
  // For who has reviewed, pick 2 falls through to the ads.
  assert.deepEqual(drawn(true), ['referral', 'questionsSend', 'gigswonAds', 'gigswonAds']);
  assert.equal(drawCard(34, 3, false, false), null);
});

test('cards come and go with what they tell of', () => {
  const nothing = { drawn: null, newVisits: 0, gotDailyBonus: true, graded: true };
  assert.deepEqual(cardsFor(nothing), ['questions']);
  assert.deepEqual(
    cardsFor({ drawn: 'referral', newVisits: 3, gotDailyBonus: false, graded: false }),
    ['referral', 'visits', 'bonus', 'grades', 'questions'],
  );
});
