import { number, numberOr, record } from '../net/shapes';
import { fromStart } from '../state/told';

/** How the service wants ads to come, in minutes and seconds. */
export const adRules = fromStart(
  record({ typeAD: number, ads_interval_min: numberOr(5), min_sec_before_first_ad: number }),
);

/** The most that ads may show, by the number that the service gives a member (`typeAD`). */
export const adRatings = ['MA', 'T', 'PG', 'G'] as const;
