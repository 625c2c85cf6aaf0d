import { Main } from '../../shared/words/common';
import { useTexts } from '../../shared/words/texts';
import type { Duration } from './form';
import { ContentCreate } from './texts';

/** How long a poll takes votes, in words. */
export function useDurationName(): (duration: Duration) => string {
  const { day, days } = useTexts(Main);
  const { unlimited } = useTexts(ContentCreate);
  const names = { '0': unlimited, day: `1 ${day}`, week: `7 ${days}`, month: `30 ${days}` };
  return (duration) => names[duration];
}
