import { perStay } from '../../shared/net/session';
import type { StoreState } from '../../shared/state/store';
import type { ChestKind } from '../chestKinds';

/**
 * Chests that are about to be opened, or may be, as an answer was lost: the next try goes on from there.
 * Until then the member holds them, though the service may no longer count them.
 */
export const begun = perStay(new Set<number>());

/** How many chests of a kind the member can open. */
export const heldIn = ({ profileUpdate }: StoreState, { name, number }: ChestKind): number =>
  Math.max(profileUpdate.userChest[name], Number(begun.has(number)));
