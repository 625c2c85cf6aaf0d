import type { UserLook } from '../state/records';
import type { StoreState } from '../state/store';
import type { PictureName } from './pictures/pictures';

/** The badge that a member chose, or the name of the picture for what they have earned. */
export type MemberMark = 'badge' | Extract<PictureName, (typeof earned)[number]>;

const earned = [
  'miss',
  'mister',
  'verified',
  'fondateur',
  'admin',
  'modo',
  'vip',
  'detective',
  'premiumBadge',
  'badgeUsers/year1',
  'badgeUsers/year2',
  'badgeUsers/year3',
  'badgeUsers/year4',
  'badgeUsers/year5',
  'badgeUsers/newBadge',
] as const;

type Known = Pick<StoreState['mainReducer'], 'verifiedUsers' | 'allSuperUsers'>;

/**
 * The one mark at a member's picture: the first that they have a right to. Who hides it still
 * shows a contest title where titles go first.
 */
export function memberMark(
  user: Partial<UserLook>,
  id: string,
  { verifiedUsers, allSuperUsers }: Known,
  titlesFirst = false,
): MemberMark | null {
  const hidden = user.badge === '-1';
  if (hidden && !titlesFirst) return null;
  if (user.isMiss) return 'miss';
  if (user.isMister) return 'mister';
  if (hidden) return null;
  if (user.badge) return 'badge';
  if (verifiedUsers.includes(id)) return 'verified';
  if (allSuperUsers.fondator.includes(id)) return 'fondateur';
  if (allSuperUsers.admin.includes(id)) return 'admin';
  if (allSuperUsers.moderator.includes(id)) return 'modo';
  if (user.vip) return 'vip';
  if (user.detective) return 'detective';
  if (user.premium) return 'premiumBadge';
  const years = Math.min(Math.floor(user.userYear ?? 0), 5);
  if (years >= 1) return `badgeUsers/year${years as 1 | 2 | 3 | 4 | 5}`;
  return user.isNew ? 'badgeUsers/newBadge' : null;
}
