import { sharedValue } from '../../shared/basics/sharedValue';
import { perStay } from '../../shared/net/session';

/** How many warnings the member has received. */
export const warnings = perStay(sharedValue(0));
