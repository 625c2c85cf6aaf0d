import type { Grade } from '../../shared/state/grades';

/** In Doro, for the first six days in a row; the seventh brings a grade, later on a colour. */
const amounts: Record<Grade | 'none', readonly number[]> = {
  none: [2, 5, 7, 9, 11, 20],
  premium: [5, 10, 12, 14, 16, 40],
  detective: [10, 15, 20, 25, 30, 60],
  vip: [15, 20, 25, 30, 35, 80],
};

export const lastDay = 7;
export const days = [1, 2, 3, 4, 5, 6, lastDay];

/** 0 for the last day, which brings something else. */
export const bonusOf = (day: number, grade: Grade | null) => amounts[grade ?? 'none'][day - 1] ?? 0;
