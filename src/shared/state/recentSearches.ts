import { sharedValue } from '../basics/sharedValue';
import { perStay } from '../net/session';
import type { DataUser } from './records';

/** Members opened from search results, the latest first. */
export const recentSearches = perStay(sharedValue<readonly DataUser[]>([]));

/** The words searched for, the latest first. */
export const recentWords = perStay(sharedValue<readonly string[]>([]));
