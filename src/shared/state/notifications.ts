import { putBack } from '../basics/putBack';
import type { Read } from '../net/shapes';
import { changed, flag, id, lineText, number, numberOrNull, record, text } from '../net/shapes';
import type { Id } from './ids';
import { sameId } from './ids';
import type { Pages } from './pages';
import { noPages } from './pages';
import { defineSlice } from './slice';

interface NotificationsState {
  /** Once a page has arrived a push adds its own. */
  list: Pages<DataNotification>;
  /** Anonymous questions that wait for an answer. */
  questionsReceivedNB: number;
}

const Notice = record({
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
  subject: lineText,
  extra: lineText,
  /** How many others did the same. */
  badgeCount: number,
  date_send: text,
  typeContent: text,
  isContent: flag,
  bffName: text,
});

/** Of who voted without their name the service tells it all the same: it is taken out as it is read. */
export const DataNotification = changed(Notice, (notice) =>
  notice.type.endsWith('_answer_hidden') ? { ...notice, ...nobody } : notice,
);
const nobody = {
  id_user_send: '0',
  pseudoUserSend: '',
  userProfileImg: '',
  profile_outline_color: null,
};
export type DataNotification = Read<typeof DataNotification>;

const initial = (): NotificationsState => ({
  list: noPages,
  questionsReceivedNB: 0,
});

export const notifications = defineSlice(
  initial,
  { SET_QUESTIONS_RECEIVED_NB: 'questionsReceivedNB' },
  {
    CHANGE_NOTIFICATIONS: (
      state,
      { change }: { change: (now: Pages<DataNotification>) => Pages<DataNotification> },
    ): NotificationsState => ({ ...state, list: change(state.list) }),

    NOTIFICATION_ADD: (state, { value }: { value: DataNotification }) =>
      withRows(state, received(state.list.rows, value)),
    NOTIFICATION_DELETE: (state, { value }: { value: Id }) =>
      without(state, (notification) => sameId(notification.id, value)),
    /** Each to its place among `former`; what has changed around them stays. */
    NOTIFICATIONS_PUT_BACK: (
      state,
      { value, former }: { value: DataNotification[]; former: DataNotification[] },
    ) =>
      withRows(
        state,
        value.reduce((rows, row) => putBack(rows, row, former, ({ id }) => id), state.list.rows),
      ),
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
  return withRows(
    state,
    state.list.rows.filter((each) => !leaves(each)),
  );
}

function markRead(state: NotificationsState, isMeant: Test, notif_read = true): NotificationsState {
  return withRows(
    state,
    state.list.rows.map((each) =>
      isMeant(each) && each.notif_read !== notif_read ? { ...each, notif_read } : each,
    ),
  );
}

function withRows(state: NotificationsState, rows: DataNotification[]): NotificationsState {
  return { ...state, list: { ...state.list, rows } };
}

/** Several likes of one content stay one row that counts them. */
function received(rows: DataNotification[], fresh: DataNotification): DataNotification[] {
  if (fresh.type === 'askQuestion') return rows;
  const known = rows.find(({ type, id_poll }) => type === fresh.type && id_poll === fresh.id_poll);
  if (!known) return [{ ...fresh, badgeCount: 0 }, ...rows];
  const { pseudoUserSend, userProfileImg, id_user_send, target } = fresh;
  // Who comments twice is no other one; of those who are hidden nobody can tell.
  const isSame = Number(id_user_send) > 0 && id_user_send === known.id_user_send;
  const grouped = {
    ...known,
    ...{ pseudoUserSend, userProfileImg, id_user_send, target },
    notif_read: false,
    badgeCount: known.badgeCount + Number(!isSame),
    date_send: '1s',
  };
  return [grouped, ...rows.filter((row) => row.id !== known.id)];
}
