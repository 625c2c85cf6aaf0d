import type { Call } from '../feature';
import { DAY } from '../time';
import { perWorld } from '../world/perWorld';

/** Free promotions won, and the week in which a V.I.P last used theirs. */
const boosts = perWorld(() => new Map<number, { won: number; week: number }>());

export const thisWeek = () => Math.floor(Date.now() / (7 * DAY));

export function ownBoosts({ member, world }: Call) {
  const own = boosts(world).get(member.id) ?? { won: 0, week: 0 };
  boosts(world).set(member.id, own);
  return own;
}

export const hasWeekly = (call: Call) =>
  call.member.grade === 'vip' && ownBoosts(call).week !== thisWeek();

export const boostsOf = (call: Call): number => ownBoosts(call).won + Number(hasWeekly(call));

export function addBoost(call: Call): void {
  ownBoosts(call).won += 1;
}
