import type { Refusal } from '../feature';
import { refuse } from '../feature';
import type { Member } from '../world/types';
import { SERVICE_ID } from '../world/world';

/** The founders: nobody stands above them. */
const TOP = 3;

/**
 * Why staff may not act on an account: they act on those below them alone. The founders do so on
 * their own account and on the service's, too.
 */
export function rankRefusal(staff: Member, member: Member): Refusal | undefined {
  const isService = member.id === SERVICE_ID;
  if (isService || member === staff ? staff.staff === TOP : member.staff < staff.staff)
    return undefined;
  return refuse(403, `${member.pseudo} fait partie de l’équipe : ton niveau ne suffit pas`);
}
