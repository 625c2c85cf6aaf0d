import type { Refusal } from '../feature';
import { refuse } from '../feature';
import type { Member } from '../world/types';

/** The founders: nobody stands above them. */
const TOP = 3;

/**
 * Why staff may not act on an account: they act on those below them alone. The founders do so on
 * their own account, too.
 */
export function rankRefusal(staff: Member, member: Member): Refusal | undefined {
  if (member.staff < staff.staff || (member === staff && staff.staff === TOP)) return undefined;
  return refuse(403, `${member.pseudo} fait partie de l’équipe : ton niveau ne suffit pas`);
}
