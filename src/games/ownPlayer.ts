import { session } from '../shared/net/session';
import { getState } from '../shared/state/store';
import type { Player } from './handOver';

/** The member as those who play with them know them. */
export function ownPlayer(): Player & { nom: string } {
  const { profile_img: profileImg, nom } = getState().profileUpdate.userInfos;
  return { idUser: session.idUserSession, pseudo: session.pseudoUserSession, profileImg, nom };
}
