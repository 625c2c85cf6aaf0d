import { vibrate } from '../../platform/haptics';

/** Two short buzzes: that didn't work. */
export const buzzNo = () => vibrate([0, 50, 80, 50]);
