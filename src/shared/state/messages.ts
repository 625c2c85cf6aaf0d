import { putBack } from '../basics/putBack';
import type { Read } from '../net/shapes';
import {
  flag,
  id,
  nameText,
  number,
  numberOrNull,
  read,
  record,
  text,
  textOrNull,
} from '../net/shapes';
import type { Id } from './ids';
import { sameId } from './ids';
import type { Pages } from './pages';
import { isUnderWay, noPages, withChange } from './pages';
import { defineSlice } from './slice';

interface MessagesState {
  /** One row for each other member. */
  list: Pages<DataConversation>;

  /** undefined until the service has said whether they have one. */
  group: MemberGroup | null | undefined;
  /** The group has something unread. */
  groupNotif: boolean;

  /** The other member of the conversation that is open. */
  idUserCurrent: string | null;
  /** What the new-message banner shows. */
  messageReceived: DataConversation | null;
}

/** Of an unread message it is null, of any other the service may say anything. */
export const isRead = read((mark) => mark !== false && mark !== '', false);

/** A conversation: the other member, and the last message. */
export const DataConversation = record({
  index: text,
  id_conversations: id,
  idElseUser: id,
  pseudoUser: text,
  nom: nameText,
  name_color: textOrNull,
  profile_img: text,
  profile_outline_color: numberOrNull,
  id_expediteur: text,
  id_destinataire: text,
  type: text,
  message: text,
  messageShowed: text,
  date_send: text,
  /** The other member has read it. */
  msg_read: isRead,
  unreadMsg: number,
  notificationsStatus: flag,
  pinned: flag,
  userStatusShow: flag,
  /** "En ligne", or when the other member was last seen. */
  userStatus: text,
  typing: flag,
  /** The other member has the conversation open. */
  onConv: flag,
  /** "message" for a conversation between two members. */
  typeMain: text,
});
export type DataConversation = Read<typeof DataConversation>;

export const MemberGroup = record({ id, title: text, icon: text, unreadMsg: number });
export type MemberGroup = Read<typeof MemberGroup>;

const initial = (): MessagesState => ({
  list: noPages,

  group: undefined,
  groupNotif: false,

  idUserCurrent: null,
  messageReceived: null,
});

export const messages = defineSlice(
  initial,
  {
    SET_NEW_MESSAGE_RECEIVED_POPUP: 'messageReceived',
    SET_ID_USER_CURRENT: 'idUserCurrent',
    SET_GROUP: 'group',
    SET_GROUP_NOTIF: 'groupNotif',
  },
  {
    CHANGE_CONVERSATIONS: (
      state,
      { change }: { change: (now: Pages<DataConversation>) => Pages<DataConversation> },
    ): MessagesState => ({ ...state, list: change(state.list) }),
    /** As it comes with the conversations. */
    HEAR_GROUP: (state, { value }: { value: MemberGroup | null }): MessagesState => ({
      ...state,
      group: value,
      groupNotif: value !== null && value.unreadMsg > 0,
    }),

    /** As the service answers it: what has been read, come or set since, the list alone knows. */
    SEND_MESSAGE_CONVERSATION: (state, { value }: { value: DataConversation }) =>
      changeList(state, (rows) => {
        const { unreadMsg, pinned, notificationsStatus } = rowOf(rows, value.idElseUser) ?? value;
        const row = { ...value, unreadMsg, pinned, notificationsStatus };
        return [row, ...others(rows, value.idElseUser)];
      }),
    /**
     * Of a known member only the message is taken: who they are and what is set about them stays. But
     * whoever writes is there, whenever they were last seen; some keep that to themselves.
     */
    ADD_MESSAGE_CONVERSATION: (state, { value }: { value: DataConversation }): MessagesState => {
      const before = rowOf(state.list.rows, value.idElseUser);
      const { type, message, messageShowed, date_send, id_expediteur, id_destinataire } = value;
      const sent = { type, message, messageShowed, date_send, id_expediteur, id_destinataire };
      const unreadMsg = (before?.unreadMsg ?? 0) + 1;
      const isSeen = value.userStatusShow && value.userStatus === 'En ligne';
      const row = before
        ? { ...before, ...sent, unreadMsg, ...(isSeen && { userStatus: value.userStatus }) }
        : { ...value, unreadMsg };
      const next = changeList(state, (rows) => {
        // A list that comes meanwhile may count it already.
        const counted = rowOf(rows, value.idElseUser)?.unreadMsg ?? 0;
        const top = counted > unreadMsg ? { ...row, unreadMsg: counted } : row;
        return [top, ...others(rows, value.idElseUser)];
      });
      return { ...next, messageReceived: row };
    },
    READ_CONVERSATION: (state, { value }: { value: Id }): MessagesState => {
      const isUnread = Boolean(rowOf(state.list.rows, value)?.unreadMsg);
      // What is on its way may still call it unread.
      if (!isUnread && !isUnderWay(state.list)) return state;
      const read = changeRow(state, value, (row) =>
        row.typeMain === 'message' ? { unreadMsg: 0, messageShowed: row.message } : {},
      );
      return isUnread ? { ...read, idUserCurrent: String(value) } : read;
    },
    DELETE_CONVERSATION: (state, { value }: { value: Id }) =>
      changeList(state, (rows) => others(rows, value)),
    /** To its place among `former`, unless a new message has brought it back already. */
    CONVERSATION_PUT_BACK: (
      state,
      { value, former }: { value: DataConversation; former: DataConversation[] },
    ) =>
      changeList(state, (rows) =>
        rowOf(rows, value.idElseUser)
          ? rows
          : putBack(rows, value, former, ({ idElseUser }) => idElseUser),
      ),
    NOTIFICATION_STATUS_MESSAGE: (state, { value }: { value: Id }): MessagesState => {
      const known = rowOf(state.list.rows, value);
      if (known?.typeMain !== 'message') return state;
      const notificationsStatus = !known.notificationsStatus;
      return changeRow(state, value, () => ({ notificationsStatus }));
    },
    /** A conversation just pinned goes to the top. */
    SET_STATUS_PIN_CONVERSATION: (
      state,
      { value: { idElseUser, pinned } }: { value: { idElseUser: Id; pinned: boolean } },
    ): MessagesState => {
      const next = changeRow(state, idElseUser, (row) =>
        row.typeMain === 'message' ? { pinned } : {},
      );
      if (!pinned) return next;
      return changeList(next, (rows) => {
        const row = rowOf(rows, idElseUser);
        return row ? [row, ...others(rows, idElseUser)] : rows;
      });
    },
    SET_USER_ON_CONV: (
      state,
      { value: { idElseUser, onConvStatus } }: { value: { idElseUser: Id; onConvStatus: boolean } },
    ) => changeRow(state, idElseUser, () => ({ onConv: onConvStatus, msg_read: true })),
    SET_USER_TYPING: (
      state,
      { value: { idElseUser, typing } }: { value: { idElseUser: Id; typing: boolean } },
    ) => changeRow(state, idElseUser, () => ({ typing })),
  },
);

function isWith(row: DataConversation, idElseUser: Id): boolean {
  return sameId(row.idElseUser, idElseUser);
}

function rowOf(rows: DataConversation[], idElseUser: Id): DataConversation | undefined {
  return rows.find((row) => isWith(row, idElseUser));
}

function others(rows: DataConversation[], idElseUser: Id): DataConversation[] {
  return rows.filter((row) => !isWith(row, idElseUser));
}

function changeRow(
  state: MessagesState,
  idElseUser: Id,
  change: (row: DataConversation) => Partial<DataConversation>,
): MessagesState {
  return changeList(state, (rows) =>
    rows.map((row) => (isWith(row, idElseUser) ? { ...row, ...change(row) } : row)),
  );
}

/** Done again to a list that is on its way, which doesn't know of it. */
function changeList(
  state: MessagesState,
  change: (rows: DataConversation[]) => DataConversation[],
): MessagesState {
  return { ...state, list: withChange(state.list, change) };
}
