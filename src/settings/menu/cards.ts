/** What the menu's cards lead to, one card at a time. */
export type CardKind =
  | 'referral'
  | 'questionsSend'
  | 'reviewApp'
  | 'gigswonAds'
  | 'visits'
  | 'bonus'
  | 'grades'
  | 'questions';

/**
 * Sometimes one more card comes first. `luck` is from 0 to 99, `pick` from 0 to 3; who has rated
 * the app isn't asked again, and ads are only offered where there are some.
 */
export function drawCard(
  luck: number,
  pick: number,
  hasReviewed: boolean,
  hasAds = true,
): CardKind | null {
  if (luck >= 35) return null;
  if (pick === 0) return 'referral';
  if (pick === 1) return 'questionsSend';
  if (pick === 2 && !hasReviewed) return 'reviewApp';
  return hasAds ? 'gigswonAds' : null;
}

interface Situation {
  drawn: CardKind | null;
  newVisits: number;
  gotDailyBonus: boolean;
  graded: boolean;
}

/** In the order in which they pass by; the last one is always there. */
export function cardsFor({ drawn, newVisits, gotDailyBonus, graded }: Situation): CardKind[] {
  const cards: CardKind[] = drawn ? [drawn] : [];
  if (newVisits > 0) cards.push('visits');
  if (!gotDailyBonus) cards.push('bonus');
  if (!graded) cards.push('grades');
  return [...cards, 'questions'];
}
