import type { Call } from '../feature';
import { areApart } from '../parties/lobby';
import { perWorld } from '../world/perWorld';

interface Invitation {
  from: number;
  to: number;
  game: string;
  /** The quiz or blind test, as JSON text. */
  infos: string;
}

/** Invitations that nobody has answered yet. */
export const invitations = perWorld(() => [] as Invitation[]);

/** What waits for an answer of the member, the latest last. */
export function pendingInvitations({ member, world }: Pick<Call, 'member' | 'world'>) {
  return invitations(world)
    .filter(({ from, to }) => to === member.id && !areApart(world, to, from))
    .map(({ from, game, infos }) => {
      const { pseudo, picture } = world.person(from);
      return { idUser: from, game, gameFR: game, pseudo, profile_img: picture, infos_game: infos };
    });
}
