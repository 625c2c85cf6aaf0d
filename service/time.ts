/** In milliseconds. */
export const MINUTE = 60_000;
export const HOUR = 60 * MINUTE;
export const DAY = 24 * HOUR;
export const YEAR = 365.25 * DAY;

/** The number of the day, the same for everybody. It ends two hours before midnight in Greenwich. */
export const today = (): number => Math.floor((Date.now() + 2 * HOUR) / DAY);
