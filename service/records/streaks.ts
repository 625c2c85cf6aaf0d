import type { Call } from '../feature';
import { today } from '../time';
import { perWorld } from '../world/perWorld';

interface Streak {
  /** How many days in a row, 1 to 7. */
  days: number;
  last: number;
  /** The seventh day's grade has been given once. */
  hadWeek: boolean;
  ads: { day: number; seen: number };
}

const streaks = perWorld((world) => {
  const camille = world.sample('camille').id;
  const begun = { days: 3, last: today() - 1, hadWeek: false, ads: { day: 0, seen: 0 } };
  return new Map<number, Streak>([[camille, begun]]);
});

export function streakOf({ member, world }: Call): Streak {
  const own = streaks(world).get(member.id) ?? {
    days: 0,
    last: 0,
    hadWeek: false,
    ads: { day: 0, seen: 0 },
  };
  streaks(world).set(member.id, own);
  return own;
}

export const hasBonusOfToday = (call: Call): boolean => streakOf(call).last === today();
