import { useState } from 'react';
import { postForm } from '../../shared/net/requests';
import { isMe } from '../../shared/net/session';
import { list, record } from '../../shared/net/shapes';
import type { Profile } from '../records';
import { Suggested } from './Suggestions';

const Reply = record({ dataUsers: list(Suggested) });

/** Others to follow, for a member who is looking for some: `[users, find]`. */
export function useSuggestions(id: string) {
  const [users, setUsers] = useState<Suggested[]>([]);

  async function find() {
    const reply = await postForm({
      path: '/app/users/userSuggest.php',
      fields: { idElseUser: id, getUserFollowSuggest: 1 },
      shape: Reply,
    });
    if (reply.outcome === 'done') setUsers(reply.data.dataUsers);
  }
  return [users, find] as const;
}

/** Whether a profile brings them along, before anybody is followed. */
export function bringsSuggestions(profile: Profile): boolean {
  const { id, showSuggest, restrictedFollows, followStatus, isPrivate } = profile;
  const isReachable = !isPrivate && !profile.beenBlocked && !profile.blockedUser;
  return showSuggest && !restrictedFollows && (followStatus || isMe(id) || isReachable);
}
