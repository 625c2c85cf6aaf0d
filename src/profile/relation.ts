import { isMe } from '../shared/net/session';
import type { Profile } from './records';

/** How the member stands to the one whose profile it is, and where that leads. */
export interface Relation {
  /** The member has blocked them. */
  isBlocked: boolean;
  /** The member's own account is suspended. */
  isSuspended: boolean;
}

type Owner = Pick<
  Profile,
  'id' | 'isPrivate' | 'followStatus' | 'sendFollowRequest' | 'beenBlocked' | 'isHidden'
>;

/** What the first button of a profile does. */
export type MainAction = 'block' | 'following' | 'asked' | 'edit' | 'follow' | null;

export function mainAction(owner: Owner, { isBlocked }: Pick<Relation, 'isBlocked'>): MainAction {
  if (owner.beenBlocked) return 'block';
  if (isBlocked) return null;
  if (owner.followStatus) return 'following';
  if (owner.sendFollowRequest && owner.isPrivate) return 'asked';
  return isMe(owner.id) ? 'edit' : 'follow';
}

/** Whether the member may see what they post, ask and answer. */
export function isOpen({ id, isPrivate, followStatus }: Owner): boolean {
  return isMe(id) || !isPrivate || followStatus;
}

/** Nothing of theirs is listed, whatever there is. */
export function isLocked(owner: Owner, { isBlocked }: Pick<Relation, 'isBlocked'>): boolean {
  return isBlocked || owner.beenBlocked || owner.isHidden || !isOpen(owner);
}

export type Lack =
  | 'restricted'
  | 'nothingOwn'
  | 'blocked'
  | 'private'
  | 'asked'
  | 'nothing'
  | 'hidden'
  /** There is something, but none of it was wanted. */
  | 'filtered'
  | null;

/**
 * Why a tab shows no rows; null where that needs no words. `count` is how many there would be,
 * null before that is known.
 */
export function lackOf(owner: Owner, relation: Relation, count: number | null): Lack {
  const isOwn = isMe(owner.id);
  if (isOwn && relation.isSuspended) return null;
  if (owner.beenBlocked) return 'restricted';
  if (isOwn && count === 0) return 'nothingOwn';
  if (relation.isBlocked) return 'blocked';
  if (!isOpen(owner)) return owner.sendFollowRequest ? 'asked' : 'private';
  if (count === 0) return 'nothing';
  return owner.isHidden ? 'hidden' : 'filtered';
}
