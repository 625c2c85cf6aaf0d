import type { Moment } from '../basics/freshness';
import { freshness } from '../basics/freshness';
import { perStay, session } from '../net/session';
import { profileOutdated } from './signals';
import { changeAuthor } from './contents';
import type { Reward } from './member';
import type { UserInfos, UserLook } from './records';
import { dispatch, getState } from './store';

const fresh = perStay(freshness());

/** What of it stands on their cards. */
export const looks = [
  'pseudo',
  'nom',
  'name_color',
  'profile_img',
  'profile_outline_color',
  'badge',
  'hat',
] as const;

/** The service has taken it: every screen shows the member as they are now. */
export function changeOwnRecord(change: Partial<UserInfos>): void {
  fresh.touch();
  const next = { ...getState().profileUpdate.userInfos, ...change };
  dispatch({ type: 'SET_USER_INFOS', value: next });
  const look: Partial<UserLook> = Object.fromEntries(looks.map((field) => [field, next[field]]));
  changeAuthor(next.id, look);
  // Their own page asks for the rest.
  profileOutdated.send();
}

/** A name or a picture that the member has chosen on another phone: their profile shows it. */
export function hearOwnLook(
  { pseudo, profile_img }: Pick<UserInfos, 'pseudo' | 'profile_img'>,
  askedAt: Moment,
): void {
  const { userInfos } = getState().profileUpdate;
  const isKnown = pseudo === userInfos.pseudo && profile_img === userInfos.profile_img;
  if (isKnown || !pseudo || !profile_img || !fresh.takes(askedAt)) return;
  session.pseudoUserSession = pseudo;
  changeOwnRecord({ pseudo, profile_img });
}

/** The service has given it: what of it is worn shows on every screen, too. */
export function takeRewards(rewards: Reward[]): void {
  dispatch({ type: 'ADD_USER_REWARDS', rewards });
  changeOwnRecord({});
}
