import type { PictureName } from '../shared/ui/pictures/pictures';

export type ScorePicture = Extract<PictureName, `score/${string}`>;

const steps: readonly [from: number, picture: ScorePicture][] = [
  [50_000, 'score/score_max'],
  [40_000, 'score/score_9'],
  [30_000, 'score/score_8'],
  [20_000, 'score/score_7'],
  [10_000, 'score/score_6'],
  [5000, 'score/score_5'],
  [1000, 'score/score_4'],
  [500, 'score/score_3'],
  [100, 'score/score_2'],
];

const highest = 50_000;

/** The badge of a group: its score is a number, or "max". */
export function scorePicture(score: string): ScorePicture {
  const points = pointsOf(score);
  return steps.find(([from]) => points >= from)?.[1] ?? 'score/score_1';
}

/** How much a group has; the highest badge counts as much as it takes to get it. */
export function pointsOf(score: string): number {
  return score.toLowerCase() === 'max' ? highest : Number(score) || 0;
}

/** What it comes to with more points; the highest stays what it is. */
export function raised(score: string, points: number): string {
  return score.toLowerCase() === 'max' ? score : String(pointsOf(score) + points);
}

/** What members type as an amount: only a whole number is one. */
export function amountIn(typed: string): number | null {
  return /^\d+$/.test(typed.trim()) ? Number(typed) : null;
}
