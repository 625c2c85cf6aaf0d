import type { StoreState } from './store';

/** Any grade keeps ads away. */
export function hasGrade(state: StoreState): boolean {
  return state.profileUpdate.isPremiumUser || hasHighGrade(state);
}

/** May see who answered and who asked: a VIP has all that a detective has. */
export function hasHighGrade({ profileUpdate: me }: StoreState): boolean {
  return me.isDetectiveUser || me.isVIPUser;
}
