import { afterFormer } from '../ask/inTurn';
import { sendRequest } from '../ask/useRequest';
import type { Reply } from '../net/requests';
import { askPatiently, postForm } from '../net/requests';
import { openSheet } from '../open/openSheet';
import type { FollowState } from '../state/follows';
import { changeFollow, followOf, standingTo, useFollowOf } from '../state/follows';

export interface Followable {
  id: string;
  /** null: not known here. */
  isPrivate: boolean | null;
}

/**
 * Following a member, the same wherever their name stands: `[state, press]`. A press shows at once
 * on every screen that holds the member. `from` tells the service where it was made.
 */
export function useFollow(user: Followable, from: string): [state: FollowState, press: () => void] {
  return [useFollowOf(user.id), () => pressFollow(user, from)];
}

/** Follows a member, asks a private one, and takes either back. */
export function pressFollow({ id, isPrivate }: Followable, from: string): void {
  const before = followOf(id);
  // Who was asked may have opened their account since: their profile then offers to follow them.
  const isOpen = from === 'profile' && before === 2 && !isPrivate;
  const wanted = before && !isOpen ? 0 : isPrivate ? 2 : 1;
  // Lists don't know whether a private account has agreed: there it always counts as a request.
  const takesRequestBack = from === 'profile' || isPrivate === null ? before === 2 : isPrivate;
  const form = {
    path: '/app/users/userFollow.php',
    fields: { idElseUser: id, type: wanted ? 1 : takesRequestBack ? -1 : 0, from },
  };
  const end = changeFollow(id, wanted);
  let stands: FollowState | undefined;

  /**
   * Asks the service how the member stands to them where its answer is missing or leaves that open: a
   * private account may have been asked now, or have agreed to an earlier request from another
   * device.
   */
  async function post(): Promise<Reply> {
    let reply = await postForm(form);
    const isClear = reply.outcome === 'done' && !(wanted && isPrivate !== false);
    if (isClear || reply.outcome === 'refused') return reply;
    const said = await askPatiently<FollowState | 'no'>(standingTo(id));
    if (said === 'no') {
      // Nobody tells whether a private account has been asked. To ask it again, or to take that back
      // again, does no harm, unless the member has changed their mind since.
      const isWanted = followOf(id) === wanted;
      if (reply.outcome === 'failed' && isWanted) reply = await postForm(form);
      // Whom it doesn't let in yet has asked it, if the service has taken that.
      if (reply.outcome === 'done') stands = wanted && 2;
      return reply;
    }
    stands = said;
    return stands !== undefined && !stands === !wanted ? { outcome: 'done', data: null } : reply;
  }

  sendRequest({
    ...form,
    // Of two quick presses the last one counts, however slow the first is.
    post: () => afterFormer(`follow ${id}`, post),
    undo: () => end(stands ?? before),
    onDone: () => end(stands ?? wanted),
    onRefused(code) {
      if (!wanted || !refusals.includes(code)) return false;
      openSheet('modalFollowBlocked');
      return true;
    },
  });
}

/** The member may not follow this one. */
const refusals = [998, 999];
