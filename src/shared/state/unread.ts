import { freshness, thisMoment } from '../basics/freshness';
import { postForm } from '../net/requests';
import { perStay } from '../net/session';
import { id, list, number, record } from '../net/shapes';
import { dispatch, getState } from './store';

const Counts = record({ notifications: number, messagesUnreadCount: list(id) });

const fresh = perStay(freshness());

/**
 * Asks how many notifications are unread, and at the start who has written: from then on the news tell
 * that. Where the app has counted on its own meanwhile, its numbers stay.
 */
export async function countUnread(isStart = false): Promise<void> {
  const before = getState();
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
  // The list counts for itself as it loads and changes.
  const { list } = known.notifications;
  if (list.status !== 'ready' || list === before.notifications.list) {
    dispatch({ type: 'SET_NOTIFICATIONS', value: notifications });
  }
  // It changes when somebody writes and when the member reads: the answer doesn't know of that.
  if (isStart && known.badgeCount.messagesCount === before.badgeCount.messagesCount) {
    dispatch({ type: 'SET_MESSAGES', value: { type: 'set', usersID } });
  }
}
