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

/** What the member has changed of themselves on another phone: their profile shows it. */
export function hearOwnLook(
  told: Pick<UserInfos, 'pseudo' | 'profile_img'> & Partial<Pick<UserInfos, 'nom' | 'bio'>>,
  askedAt: Moment,
): void {
  const { userInfos } = getState().profileUpdate;
  const next = { ...userInfos, ...told };
  const isKnown = (['pseudo', 'profile_img', 'nom', 'bio'] as const).every(
    (field) => next[field] === userInfos[field],
  );
  if (isKnown || !told.pseudo || !told.profile_img || !fresh.takes(askedAt)) return;
  session.pseudoUserSession = told.pseudo;
  changeOwnRecord(told);
}

/** The service has given it: what of it is worn shows on every screen, too. */
export function takeRewards(rewards: Reward[]): void {
  dispatch({ type: 'ADD_USER_REWARDS', rewards });
  changeOwnRecord({});
}
