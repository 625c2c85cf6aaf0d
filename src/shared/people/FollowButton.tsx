import type { Followable } from './useFollow';
import { useFollow } from './useFollow';
import { FollowPill } from './FollowPill';

interface FollowButtonProps {
  user: Followable & { pseudo: string };
  /** Tells the service where it was pressed. */
  from: string;
  ground?: 'loggedOut';
}

/** Follows a member, asks a private one, and takes either back. */
export function FollowButton({ user, from, ground }: FollowButtonProps) {
  const [state, press] = useFollow(user, from);
  const { pseudo, isPrivate } = user;
  return (
    <FollowPill of={pseudo} state={state} locked={isPrivate} ground={ground} onPress={press} />
  );
}
