import { freshness, thisMoment } from '../basics/freshness';
import { postForm } from '../net/requests';
import { perStay } from '../net/session';
import { id, list, number, record } from '../net/shapes';
import { dispatch, getState } from './store';

const Counts = record({ notifications: number, messagesUnreadCount: list(id) });

const fresh = perStay(freshness());

/** Asks how much is unread. Where the app has counted on its own meanwhile, its numbers stay. */
export async function countUnread(): Promise<void> {
  const { messagesCount: before } = getState().badgeCount;
  const askedAt = thisMoment();
  const reply = await postForm({
    path: '/app/retrieve_various_infos.php',
    fields: { getPeriodicalInfos: 1 },
    shape: Counts,
    bare: true,
    timeout: 6000,
  });
  if (reply.outcome !== 'done' || !fresh.takes(askedAt)) return;
  const { notifications, messagesUnreadCount: usersID } = reply.data;
  const known = getState();
  // The list, once loaded, counts for itself.
  if (known.notifications.list.status !== 'ready') {
    dispatch({ type: 'SET_NOTIFICATIONS', value: notifications });
  }
  // It changes when somebody writes and when the member reads: the answer doesn't know of that.
  if (known.badgeCount.messagesCount === before) {
    dispatch({ type: 'SET_MESSAGES', value: { type: 'set', usersID } });
  }
}
