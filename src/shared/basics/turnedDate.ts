/** 2001-12-31 to 31-12-2001, and back. */
export const turnedDate = (date: string): string => date.split('-').reverse().join('-');
