/*
 * Keeps the conversation list, the member's group and the state of the open conversation. Pages
 * from the service go through the shared paged list, while single events such as a message, a pin
 * or a typing sign change the row of one member. Rows are found by the other member's id, and
 * handlers that move a row first filter out the old one, so a member doesn't appear twice.
 */
import type { Id } from './ids';
import { sameId } from './ids';
import type { TakenPhoto } from './main';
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

  group: MemberGroup | null;
  /** The group has something unread. */
  groupNotif: boolean;
  isGroupFocused: boolean;

  /** The other member of the conversation that is open. */
  idUserCurrent: string | null;
  /** What the new-message banner shows. */
  messageReceived: DataConversation | null;
  /** A photo just taken, to be sent in the open conversation once `sendLivePhoto` is 1. */
  pathLivePhoto: TakenPhoto | null;
  sendLivePhoto: number;
}

/** A conversation: the other member, and the last message. */
export interface DataConversation {
  index: string;
  id_conversations: string;
  idElseUser: string;
  pseudoUser: string;
  nom: string;
  name_color: string | null;
  profile_img: string;
  profile_outline_color: number | null;
  id_expediteur: string;
  id_destinataire: string;
  type: string;
  message: string;
  messageShowed: string;
  date_send: string;
  /** The other member has read it. */
  msg_read: boolean;
  /**
   * Raised by one for a message received, and put back to 0 when a "message" conversation is read.
   */
  unreadMsg: number;
  notificationsStatus: boolean;
  pinned: boolean;
  userStatusShow: boolean;
  /** "En ligne", or when the other member was last seen. */
  userStatus: string;
  typing: boolean;
  /** The other member has the conversation open. */
  onConv: boolean;
  /** "message" for a conversation between two members. */
  typeMain: string;
}

export interface MemberGroup {
  id: string;
  title: string;
  icon: string;
  unreadMsg: number;
}

const initial = (): MessagesState => ({
  messages: [],
  isFetching: false,
  isFetchingMore: false,
  isFetchingMoreEnd: false,
  refreshing: false,

  group: null,
  groupNotif: false,
  isGroupFocused: false,

  idUserCurrent: null,
  messageReceived: null,
  pathLivePhoto: null,
  sendLivePhoto: 0,
});

/**
 * A row is known by the other member's id, the same key as in `isWith`, and not by
 * `id_conversations`. The two must stay in step.
 */
const list = pagedList<MessagesState, DataConversation>(
  {
    rows: 'messages',
    loading: 'isFetching',
    loadingMore: 'isFetchingMore',
    atEnd: 'isFetchingMoreEnd',
    refreshing: 'refreshing',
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
    SET_PATH_LIVE_PHOTO: 'pathLivePhoto',
    SET_SEND_LIVE_PHOTO_STATUS: 'sendLivePhoto',
  },
  {
    FETCHING_MESSAGES: (state, page: PageAsked) => list.asked(state, page),
    // The group comes with the first page only. With `limitNB` 0 and a group of 3 unread,
    // `groupNotif` becomes true; with a null group it becomes false. For a later page the spread
    // of `false` adds nothing, and both fields keep their values.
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

    // The row is stored as given, with nothing carried over from the old one, so `value` has to
    // bring the right `pinned` and `unreadMsg` itself.
    SEND_MESSAGE_CONVERSATION: (state, { value }: { value: DataConversation }): MessagesState => ({
      ...state,
      messages: [value, ...others(state, value.idElseUser)],
    }),
    /** Muting and pinning are the member's own: the message comes without them. */
    ADD_MESSAGE_CONVERSATION: (state, { value }: { value: DataConversation }): MessagesState => {
      const before = state.messages.find((row) => isWith(row, value.idElseUser));
      // With 2 unread before, the new row has 3; with no earlier row it has 1. `??` rather than
      // `||` matters for the flags: a stored `false` must win over what the message says.
      const row = {
        ...value,
        unreadMsg: (before?.unreadMsg ?? 0) + 1,
        notificationsStatus: before?.notificationsStatus ?? value.notificationsStatus,
        pinned: before?.pinned ?? value.pinned,
      };
      return {
        ...state,
        messages: [row, ...others(state, value.idElseUser)],
        messageReceived: row,
      };
    },
    READ_CONVERSATION: (state, { value }: { value: Id }): MessagesState => {
      // Returning the same state object spares subscribers a change when nothing was unread.
      // `idUserCurrent` is then left alone as well.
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
      // The flag is changed before the row is looked up, so the row that moves already carries it.
      const rows = changeRows(state, idElseUser, (row) =>
        row.typeMain === 'message' ? { pinned } : {},
      );
      // False when unpinning and undefined for an unknown member; in both cases the rows keep
      // their order.
      const row = pinned && rows.find((each) => isWith(each, idElseUser));
      return { ...state, messages: row ? [row, ...others(state, idElseUser)] : rows };
    },
    // `msg_read` turns true on entering and on leaving alike, since either way the other member
    // has had the conversation open.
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

/**
 * The rows without this member's, in their old order. Callers put the new row in front of the
 * result.
 */
function others(state: MessagesState, idElseUser: Id): DataConversation[] {
  return state.messages.filter((row) => !isWith(row, idElseUser));
}

/**
 * `change` receives the row, so it can decide by its contents; an empty object leaves the values
 * as they are. Other rows keep their identity, and an unknown id changes none.
 */
function changeRows(
  state: MessagesState,
  idElseUser: Id,
  change: (row: DataConversation) => Partial<DataConversation>,
): DataConversation[] {
  return state.messages.map((row) => (isWith(row, idElseUser) ? { ...row, ...change(row) } : row));
}
