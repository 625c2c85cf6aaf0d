import { useSyncExternalStore } from 'react';
import { openSheet } from '../open/openSheet';
import { dispatch } from '../state/store';
import { currentStay } from '../net/session';
import { sendRequest } from '../ask/useRequest';

/** 0 not followed, 1 followed, 2 a private account that has been asked. */
export type FollowState = 0 | 1 | 2;

export interface Followable {
  id: string;
  /** What the service said; null: no follow button is offered. */
  isFollowing: number | null;
  isPrivate: boolean;
}

/**
 * Following a member, the same wherever their name stands: `[state, press]`. A press shows at once
 * on every screen that holds the member. `from` tells the service where it was made.
 */
export function useFollow(
  user: Followable,
  from: string,
): [state: FollowState | null, press: () => void] {
  const ownChange = useSyncExternalStore(watch, () => changeOf(user.id));
  const state = newer(user.isFollowing, ownChange);

  return [state, () => turn(user, state ?? 0, from)];
}

function turn(user: Followable, before: FollowState, from: string): void {
  const { id, isPrivate } = user;
  const next = before ? 0 : isPrivate ? 2 : 1;
  // Lists go by the account, whether it has answered the request or not.
  const takesRequestBack = from === 'profile' ? before === 2 : isPrivate;
  sendRequest({
    path: '/app/users/userFollow.php',
    fields: { idElseUser: id, type: next ? 1 : takesRequestBack ? -1 : 0, from },
    now: () => keepFollow(id, next),
    undo() {
      // A later press has its own answer to come.
      if (changeOf(id) === next) keepFollow(id, before);
    },
    onDone() {
      if (!next) dispatch({ type: 'DELETE_FOLLOWS_USER_ID', value: id });
      else if (next === 1) dispatch({ type: 'ADD_FOLLOWS_USER_ID', value: id });
    },
    onRefused(code) {
      if (!next || !refusals.includes(code)) return false;
      openSheet('modalFollowBlocked');
      return true;
    },
  });
}

/** For the authors of stories, of whom the app knows only whether they are followed. */
export function followAtOnce(idElseUser: string, from: string): void {
  sendRequest({
    path: '/app/users/userFollow.php',
    fields: { idElseUser, type: 1, from },
    now: () => dispatch({ type: 'ADD_FOLLOWS_USER_ID', value: idElseUser }),
    undo: () => dispatch({ type: 'DELETE_FOLLOWS_USER_ID', value: idElseUser }),
  });
}

/** The member may not follow this one. */
const refusals = [998, 999];

/** What was pressed since the records came, and in which session. */
const changes = new Map<string, { state: FollowState; stay: number }>();
const watchers = new Set<() => void>();

function changeOf(id: string): FollowState | undefined {
  const change = changes.get(id);
  return change?.stay === currentStay() ? change.state : undefined;
}

/** Also for what is learnt elsewhere: from a profile just loaded, or by blocking somebody. */
export function keepFollow(id: string, state: FollowState): void {
  changes.set(id, { state, stay: currentStay() });
  watchers.forEach((changed) => changed());
}

function watch(changed: () => void): () => void {
  watchers.add(changed);
  return () => {
    watchers.delete(changed);
  };
}

function newer(said: number | null, pressed: FollowState | undefined): FollowState | null {
  if (said !== 0 && said !== 1 && said !== 2) return null;
  // Asked here, accepted since.
  if (pressed === 2 && said === 1) return 1;
  return pressed ?? said;
}
