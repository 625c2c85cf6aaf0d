import type { Call } from '../feature';
import { ago } from '../records/view';
import { DAY } from '../time';
import { perWorld } from '../world/perWorld';
import type { Member } from '../world/types';
import type { World } from '../world/world';

interface Warning {
  id: number;
  member: Member;
  reason: string;
  date: number;
  /** Who of the staff gave it. */
  by: string;
  /** What shows it. */
  picture?: string | null;
}

export const warnings = perWorld((world): Warning[] => {
  const member = world.sample('gabin_off');
  return [
    { id: 2, member, reason: 'Propos irrespectueux dans un commentaire', date: 3 * DAY },
    { id: 1, member, reason: 'Spam', date: 41 * DAY },
  ].map((warning) => ({ ...warning, by: 'nora', date: Date.now() - warning.date }));
});

/** Latest first. */
export const warningsOf = (world: World, member: Member): Warning[] =>
  warnings(world).filter((warning) => warning.member === member);

/** What the team has told the member. */
export const showWarnings = (call: Call) =>
  warningsOf(call.world, call.member).map(({ id, member, reason, date }) => ({
    id,
    profile_img: member.picture,
    pseudo: member.pseudo,
    reason,
    date: ago(date, call),
  }));

/** What a suspended member has answered to it. The team decides. */
interface Appeal {
  id: number;
  member: number;
  reason: string;
  date: number;
  /** 0 waits, 2 refused. */
  status: number;
  /** What the team said to it. */
  answer: string | null;
}

/** Latest first. */
export const appeals = perWorld((): Appeal[] => []);
