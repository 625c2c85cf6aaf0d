const isYearFirst = (date: string) => /^\d{4}/.test(date);
const turned = (date: string) => date.split('-').reverse().join('-');

/** As members write it, 31-12-2001, whichever way it comes. */
export const dayFirst = (date: string): string => (isYearFirst(date) ? turned(date) : date);

/** As the service keeps it, 2001-12-31. */
export const yearFirst = (date: string): string => (isYearFirst(date) ? date : turned(date));

/** What was typed, in the order of the date that it takes the place of. */
export const orderedLike = (former: string, typed: string): string =>
  former && !isYearFirst(former) ? typed : yearFirst(typed);
