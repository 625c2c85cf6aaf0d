import type { StoreState } from './store';

export type Grade = 'premium' | 'detective' | 'vip';

/** The grade that counts: who holds several has all that the highest one gives. */
export function gradeIn({ profileUpdate: me }: StoreState): Grade | null {
  if (me.isVIPUser) return 'vip';
  if (me.isDetectiveUser) return 'detective';
  return me.isPremiumUser ? 'premium' : null;
}

/** Any grade keeps ads away. */
export function hasGrade(state: StoreState): boolean {
  return gradeIn(state) !== null;
}

/** May see who answered and who asked: a VIP has all that a detective has. */
export function hasHighGrade(state: StoreState): boolean {
  const grade = gradeIn(state);
  return grade === 'vip' || grade === 'detective';
}
