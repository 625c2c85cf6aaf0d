import { yearFirst } from '../../shared/basics/dateOrder';
import { isDate } from '../../shared/ui/isDate';

/** Whether somebody can have been born on a day, as it is typed: 31-12-2001. */
export const isBirthDate = (typed: string): boolean =>
  isDate(typed) && yearFirst(typed) <= new Date().toISOString().slice(0, 10);

export const notABirthDate = "Cette date n'est pas possible";
