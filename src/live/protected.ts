import { settings } from '../platform/settings';
import { getState } from '../shared/state/store';

/** Nobody sends the team out of a room. */
export function isProtected(idUser: string): boolean {
  const { fondator, admin, moderator } = getState().mainReducer.allSuperUsers;
  return [...fondator, ...admin, ...moderator, settings.serviceAccountId].includes(idUser);
}

/** Nobody learns who of the staff it was. */
export const moderator = { pseudo: 'Un modérateur', profile_img: settings.serviceAccountAvatar };
