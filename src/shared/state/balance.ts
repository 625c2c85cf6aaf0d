import type { Moment } from '../basics/freshness';
import { freshness } from '../basics/freshness';
import { sharedValue } from '../basics/sharedValue';
import { perStay } from '../net/session';
import type { Shape } from '../net/shapes';
import { flag, numberOrNull, telling } from '../net/shapes';
import type { StoreState } from './store';
import { dispatch, getState } from './store';

/**
 * The member's Doro: the one balance that every screen shows. What they pay or get changes it by
 * `trade`; whatever the service says of it keeps it current.
 */
export const balanceIn = ({ profileUpdate }: StoreState): number => profileUpdate.userInfos.gigs;

const fresh = perStay(freshness());

/** For what was given besides. */
export function changeBalance(by: number): void {
  show(balanceIn(getState()) + by);
}

/**
 * Takes a price from the balance at once. What is returned is to be told how it has ended: what is
 * paid in the end, and what the service says is left.
 */
export function holdPrice(price: number): (paid: number, left: number | null) => void {
  const trade = fresh.begin();
  const held = Math.min(price, Math.max(0, balanceIn(getState())));
  changeBalance(-held);
  return (paid, left) => {
    changeBalance(held - paid);
    if (left !== null) hearBalance(left, trade);
    fresh.end(trade);
  };
}

function hearBalance(gigs: number, askedAt: Moment): void {
  if (fresh.takes(askedAt)) show(gigs);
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

/** The member has never seen the shop. The service says so once, to whatever asks for their balance first. */
export const isNewToShop = perStay(sharedValue(false));
export const toldNewToShop = telling(flag, (isNew) => isNew && isNewToShop.set(true));
