import { sharedValue } from '../../shared/basics/sharedValue';

/** Those picked for the polls, for one visit. */
export const subjects = sharedValue<readonly string[]>([]);
