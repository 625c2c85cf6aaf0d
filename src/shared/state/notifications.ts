import { putBack } from '../basics/putBack';
import { postForm } from '../net/requests';
import type { Read } from '../net/shapes';
import { flag, id, number, numberOrNull, record, telling, text } from '../net/shapes';
import { followOf, standingTo } from './follows';
import type { Id } from './ids';
import { sameId } from './ids';
import type { PageAsked } from './pagedList';
import { pagedList } from './pagedList';
import { defineSlice } from './slice';

interface NotificationsState {
  notifications: DataNotification[];
  isFetchingNotifications: boolean;
  isFetchingMore: boolean;
  isFetchingMoreEnd: boolean;
  refreshing: boolean;
  errorNotifications: boolean;
  /** A page has arrived at least once: from then on a push adds its own. */
  isLoadedNotifications: boolean;
  /** Anonymous questions that wait for an answer. */
  questionsReceivedNB: number;
}

const Told = record({
  id,
  type: text,
  notif_read: flag,
  /** "0": the sender is hidden. */
  id_user_send: text,
  pseudoUserSend: text,
  userProfileImg: text,
  profile_outline_color: numberOrNull,
  /** What it is about: a content, a group, a story, a member. */
  id_poll: text,
  /** The comment, answer or picture to bring forward there. */
  target: text,
  subject: text,
  extra: text,
  /** How many others did the same. */
  badgeCount: number,
  date_send: text,
  typeContent: text,
  isContent: flag,
  bffName: text,
});
export const DataNotification = telling(Told, ({ type, notif_read, id_user_send: from }) => {
  // They have accepted, or had once: whether it still holds, their profile says.
  const isNews = type === 'user_follow_accept' && !notif_read && followOf(from) === 2;
  if (isNews) void postForm(standingTo(from));
});
export type DataNotification = Read<typeof DataNotification>;

const initial = (): NotificationsState => ({
  notifications: [],
  isFetchingNotifications: false,
  isFetchingMore: false,
  isFetchingMoreEnd: false,
  refreshing: false,
  errorNotifications: false,
  isLoadedNotifications: false,
  questionsReceivedNB: 0,
});

const list = pagedList<NotificationsState, DataNotification>(
  {
    rows: 'notifications',
    loading: 'isFetchingNotifications',
    loadingMore: 'isFetchingMore',
    atEnd: 'isFetchingMoreEnd',
    refreshing: 'refreshing',
    failed: 'errorNotifications',
    loaded: 'isLoadedNotifications',
  },
  (notification) => notification.id,
);

export const notifications = defineSlice(
  initial,
  { SET_QUESTIONS_RECEIVED_NB: 'questionsReceivedNB' },
  {
    FETCHING_NOTIFICATIONS: (state, page: PageAsked) => list.asked(state, page),
    FETCHING_NOTIFICATIONS_SUCCESS: (
      state,
      page: { limitNB: number; notifications: DataNotification[] },
    ) => list.arrived(state, page.limitNB, page.notifications),
    FETCHING_NOTIFICATIONS_FAILURE: (state) => list.failed(state),

    NOTIFICATION_ADD: (state, { value }: { value: DataNotification }): NotificationsState => ({
      ...state,
      notifications: received(state.notifications, value),
    }),
    NOTIFICATION_DELETE: (state, { value }: { value: Id }) =>
      without(state, (notification) => sameId(notification.id, value)),
    /** Each to its place among `former`; what has changed around them stays. */
    NOTIFICATIONS_PUT_BACK: (
      state,
      { value, former }: { value: DataNotification[]; former: DataNotification[] },
    ): NotificationsState => ({
      ...state,
      notifications: value.reduce(
        (rows, row) => putBack(rows, row, former, ({ id }) => id),
        state.notifications,
      ),
    }),
    NOTIFICATION_DELETE_ALL: (state) => without(state, () => true),
    NOTIFICATION_MARK_ALL: (state) => markRead(state, () => true),
    NOTIFICATION_MARK_READ: (state, { value }: { value: Id }) =>
      markRead(state, (notification) => sameId(notification.id, value)),
    NOTIFICATION_MARK_UNREAD: (state, { value }: { value: Id }) =>
      markRead(state, (notification) => sameId(notification.id, value), false),
    CLEAR_NOTIFICATION_ASK_BFF: (state) => without(state, ({ type }) => type === 'ask_bff'),
    CLEAR_ASK_BFF_USER: (state, { value }: { value: Id }) =>
      without(state, ({ type, id_poll }) => type === 'ask_bff' && sameId(id_poll, value)),
  },
);

type Test = (notification: DataNotification) => boolean;

function without(state: NotificationsState, leaves: Test): NotificationsState {
  return { ...state, notifications: state.notifications.filter((each) => !leaves(each)) };
}

function markRead(state: NotificationsState, isMeant: Test, notif_read = true): NotificationsState {
  return {
    ...state,
    notifications: state.notifications.map((each) =>
      isMeant(each) && each.notif_read !== notif_read ? { ...each, notif_read } : each,
    ),
  };
}

/** Several likes of one content stay one row that counts them. */
function received(rows: DataNotification[], fresh: DataNotification): DataNotification[] {
  if (fresh.type === 'askQuestion') return rows;
  const known = rows.find(({ type, id_poll }) => type === fresh.type && id_poll === fresh.id_poll);
  if (!known) return [{ ...fresh, badgeCount: 0 }, ...rows];
  const { pseudoUserSend, userProfileImg, id_user_send, target } = fresh;
  const grouped = {
    ...known,
    ...{ pseudoUserSend, userProfileImg, id_user_send, target },
    notif_read: false,
    badgeCount: known.badgeCount + 1,
    date_send: '1s',
  };
  return [grouped, ...rows.filter((row) => row.id !== known.id)];
}
