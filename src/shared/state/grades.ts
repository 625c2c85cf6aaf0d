import type { StoreState } from './store';

export type Grade = keyof typeof gradeNames;

/** As the service tells it; null where it doesn't. */
type Held = Record<'isPremiumUser' | 'isDetectiveUser' | 'isVIPUser', boolean | null>;

/** The one that counts: who holds several has all that the highest one gives. */
export function highestGrade({ isPremiumUser, isDetectiveUser, isVIPUser }: Held): Grade | null {
  if (isVIPUser) return 'vip';
  if (isDetectiveUser) return 'detective';
  return isPremiumUser ? 'premium' : null;
}

export const gradeIn = ({ profileUpdate }: StoreState) => profileUpdate.grade;

/** Any grade keeps ads away. */
export const hasGrade = (state: StoreState) => gradeIn(state) !== null;

/** May see who answered and who asked: a VIP has all that a detective has. */
export const hasHighGrade = (state: StoreState) => isHigher(gradeIn(state), 'premium');

/** As every language calls them, from the lowest to the highest. */
export const gradeNames = { premium: 'Premium', detective: 'Detective', vip: 'V.I.P' } as const;

export const grades = Object.keys(gradeNames) as Grade[];

const order: (Grade | null)[] = [null, ...grades];

export const isGrade = (name: string): name is Grade => order.includes(name as Grade);

export const isHigher = (one: Grade | null, other: Grade | null) =>
  order.indexOf(one) > order.indexOf(other);

/** As records of members have it. */
export const gradeMarks = (grade: Grade | null) => ({
  premium: grade === 'premium',
  detective: grade === 'detective',
  vip: grade === 'vip',
});
