import { perStay } from '../net/session';
import type { Shape } from '../net/shapes';
import { numberOrNull, telling } from '../net/shapes';
import type { StoreState } from './store';
import { dispatch, getState } from './store';

/**
 * The member's Doro: the one balance that every screen shows. What they pay or get changes it by
 * `trade`; whatever the service says of it keeps it current.
 */
export const balanceIn = ({ profileUpdate }: StoreState): number => profileUpdate.userInfos.gigs;

/**
 * How many payments are under way, and when the balance was last settled. A balance that the service
 * tells meanwhile, or was asked for before that, is out of date.
 */
let waiting = 0;
let knownAt = 0;

perStay({
  clear() {
    waiting = 0;
    knownAt = 0;
  },
});

/** For what was given besides. */
export function changeBalance(by: number): void {
  show(balanceIn(getState()) + by);
}

/**
 * Takes a price from the balance at once. What is returned is to be told how it has ended: what is
 * paid in the end, and what the service says is left.
 */
export function holdPrice(price: number): (paid: number, left: number | null) => void {
  const askedAt = performance.now();
  const held = Math.min(price, Math.max(0, balanceIn(getState())));
  waiting += 1;
  changeBalance(-held);
  return (paid, left) => {
    waiting -= 1;
    changeBalance(held - paid);
    if (left !== null) hearBalance(left, askedAt);
    knownAt = performance.now();
  };
}

function hearBalance(gigs: number, askedAt: number): void {
  if (waiting > 0 || askedAt < knownAt) return;
  knownAt = askedAt;
  show(gigs);
}

function show(gigs: number): void {
  if (gigs === balanceIn(getState())) return;
  dispatch({ type: 'EDIT_USER_INFOS', value: { type: 'gigs', newValue: gigs } });
}

/** For a field of a reply that holds the balance. */
export const toldBalance: Shape<number | null> = telling(
  numberOrNull,
  (gigs, askedAt) => gigs !== null && hearBalance(gigs, askedAt),
);
