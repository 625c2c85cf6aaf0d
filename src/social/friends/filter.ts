import type { Range } from '../../shared/ui/Slider';
import type { PeopleFilter } from './types';

/** What the service takes for no filter, whatever the member's age. */
export const noFilter: PeopleFilter = { sex: '', ages: [15, 100] };

/** The ages that a member may choose among; `null`: they haven't told their own. */
export function agesFor(age: number | null): Range {
  return age === null || age > 17 ? [18, 100] : [15, 17];
}

/** The ages of an earlier visit: those that were never set, or that the member has outgrown, are none. */
export function agesStill([min, max]: Range, age: number | null): Range {
  const [least, most] = agesFor(age);
  return max < least || min > most ? [least, most] : [min, max];
}

export function hasAges({ ages: [min, max] }: PeopleFilter): boolean {
  return min !== 15 || max !== 100;
}

/** The fields of a request for suggestions. */
export function asked(filter: PeopleFilter) {
  const [ageMin, ageMax] = hasAges(filter) ? filter.ages : ['null', 'null'];
  return { sex: filter.sex || 'null', ageMin, ageMax };
}

/** As the service keeps it: "18-30-F". */
export function saved(filter: PeopleFilter): string {
  return hasAges(filter) || filter.sex ? [...filter.ages, filter.sex].join('-') : 'null';
}
