import { putBack } from '../basics/putBack';
import type { Read } from '../net/shapes';
import { flag, id, number, numberOrNull, record, text, textOrNull } from '../net/shapes';
import type { Id } from './ids';
import { sameId } from './ids';
import type { PageAsked } from './pagedList';
import { pagedList } from './pagedList';
import { defineSlice } from './slice';

interface MessagesState {
  /** One row for each other member. */
  messages: DataConversation[];
  isFetching: boolean;
  isFetchingMore: boolean;
  isFetchingMoreEnd: boolean;
  refreshing: boolean;
  isLoadedMessages: boolean;
  errorMessages: boolean;

  group: MemberGroup | null;
  /** The group has something unread. */
  groupNotif: boolean;
  isGroupFocused: boolean;

  /** The other member of the conversation that is open. */
  idUserCurrent: string | null;
  /** What the new-message banner shows. */
  messageReceived: DataConversation | null;
}

/** A conversation: the other member, and the last message. */
export const DataConversation = record({
  index: text,
  id_conversations: id,
  idElseUser: id,
  pseudoUser: text,
  nom: text,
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
  msg_read: flag,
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
  messages: [],
  isFetching: false,
  isFetchingMore: false,
  isFetchingMoreEnd: false,
  refreshing: false,
  isLoadedMessages: false,
  errorMessages: false,

  group: null,
  groupNotif: false,
  isGroupFocused: false,

  idUserCurrent: null,
  messageReceived: null,
});

const list = pagedList<MessagesState, DataConversation>(
  {
    rows: 'messages',
    loading: 'isFetching',
    loadingMore: 'isFetchingMore',
    atEnd: 'isFetchingMoreEnd',
    refreshing: 'refreshing',
    loaded: 'isLoadedMessages',
    failed: 'errorMessages',
  },
  (row) => row.idElseUser,
);

export const messages = defineSlice(
  initial,
  {
    SET_NEW_MESSAGE_RECEIVED_POPUP: 'messageReceived',
    SET_ID_USER_CURRENT: 'idUserCurrent',
    SET_GROUP: 'group',
    SET_GROUP_FOCUS_STATUS: 'isGroupFocused',
    SET_GROUP_NOTIF: 'groupNotif',
  },
  {
    FETCHING_MESSAGES: (state, page: PageAsked) => list.asked(state, page),
    FETCHING_MESSAGES_SUCCESS: (
      state,
      page: { limitNB: number; messages: DataConversation[]; group: MemberGroup | null },
    ): MessagesState => ({
      ...list.arrived(state, page.limitNB, page.messages),
      ...(page.limitNB === 0 && {
        group: page.group,
        groupNotif: page.group !== null && page.group.unreadMsg > 0,
      }),
    }),
    FETCHING_MESSAGES_FAILURE: (state) => list.failed(state),

    SEND_MESSAGE_CONVERSATION: (state, { value }: { value: DataConversation }): MessagesState => ({
      ...state,
      messages: [value, ...others(state, value.idElseUser)],
    }),
    /** Of a known member only the message is taken: who they are and what is set about them stays. */
    ADD_MESSAGE_CONVERSATION: (state, { value }: { value: DataConversation }): MessagesState => {
      const before = state.messages.find((row) => isWith(row, value.idElseUser));
      const { type, message, messageShowed, date_send, id_expediteur, id_destinataire } = value;
      const sent = { type, message, messageShowed, date_send, id_expediteur, id_destinataire };
      const unreadMsg = (before?.unreadMsg ?? 0) + 1;
      const row = before ? { ...before, ...sent, unreadMsg } : { ...value, unreadMsg };
      return {
        ...state,
        messages: [row, ...others(state, value.idElseUser)],
        messageReceived: row,
      };
    },
    READ_CONVERSATION: (state, { value }: { value: Id }): MessagesState => {
      if (!state.messages.some((row) => isWith(row, value) && row.unreadMsg > 0)) return state;
      return {
        ...state,
        messages: changeRows(state, value, (row) =>
          row.typeMain === 'message' ? { unreadMsg: 0, messageShowed: row.message } : {},
        ),
        idUserCurrent: String(value),
      };
    },
    DELETE_CONVERSATION: (state, { value }: { value: Id }): MessagesState => ({
      ...state,
      messages: others(state, value),
    }),
    /** To its place among `former`, unless a new message has brought it back already. */
    CONVERSATION_PUT_BACK: (
      state,
      { value, former }: { value: DataConversation; former: DataConversation[] },
    ): MessagesState => {
      if (state.messages.some((row) => isWith(row, value.idElseUser))) return state;
      const messages = putBack(state.messages, value, former, ({ idElseUser }) => idElseUser);
      return { ...state, messages };
    },
    NOTIFICATION_STATUS_MESSAGE: (state, { value }: { value: Id }): MessagesState => ({
      ...state,
      messages: changeRows(state, value, (row) =>
        row.typeMain === 'message' ? { notificationsStatus: !row.notificationsStatus } : {},
      ),
    }),
    /** A conversation just pinned goes to the top. */
    SET_STATUS_PIN_CONVERSATION: (
      state,
      { value: { idElseUser, pinned } }: { value: { idElseUser: Id; pinned: boolean } },
    ): MessagesState => {
      const rows = changeRows(state, idElseUser, (row) =>
        row.typeMain === 'message' ? { pinned } : {},
      );
      const row = pinned && rows.find((each) => isWith(each, idElseUser));
      return { ...state, messages: row ? [row, ...others(state, idElseUser)] : rows };
    },
    SET_USER_ON_CONV: (
      state,
      { value: { idElseUser, onConvStatus } }: { value: { idElseUser: Id; onConvStatus: boolean } },
    ): MessagesState => ({
      ...state,
      messages: changeRows(state, idElseUser, () => ({ onConv: onConvStatus, msg_read: true })),
    }),
    SET_USER_TYPING: (
      state,
      { value: { idElseUser, typing } }: { value: { idElseUser: Id; typing: boolean } },
    ): MessagesState => ({
      ...state,
      messages: changeRows(state, idElseUser, () => ({ typing })),
    }),
    RESET_ID_USER_CURRENT: (state): MessagesState => ({ ...state, idUserCurrent: null }),
  },
);

function isWith(row: DataConversation, idElseUser: Id): boolean {
  return sameId(row.idElseUser, idElseUser);
}

function others(state: MessagesState, idElseUser: Id): DataConversation[] {
  return state.messages.filter((row) => !isWith(row, idElseUser));
}

function changeRows(
  state: MessagesState,
  idElseUser: Id,
  change: (row: DataConversation) => Partial<DataConversation>,
): DataConversation[] {
  return state.messages.map((row) => (isWith(row, idElseUser) ? { ...row, ...change(row) } : row));
}
