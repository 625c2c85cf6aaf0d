import { postForm } from '../net/requests';
import { list, number, orNull, record } from '../net/shapes';
import { DataConversation, MemberGroup } from './messages';
import { DataNotification } from './notifications';
import { dispatch, getState } from './store';

/**
 * The lists that the store holds, asked for a page at a time. A `limitNB` of 0 stands for a first
 * page. Each resolves once the store has the answer; false: there is none.
 */

const Conversations = record({ messages: list(DataConversation), group: orNull(MemberGroup) });
const conversations = newestPages();

/** `shown` holds the ids of the conversations on screen. */
export async function fetchMessagesFromAPI(
  limitNB = 0,
  shown?: readonly string[],
  refreshing = false,
): Promise<boolean> {
  const isWanted = conversations.ask(limitNB);
  dispatch({ type: 'FETCHING_MESSAGES', limitNB, refreshing });
  const reply = await postForm({
    path: '/app/social/messages/MessagesShow.php',
    fields: { getMessages: 1, limitNbContents: limitNB, indexAlreadyLoaded: shown ?? '' },
    shape: Conversations,
    bare: true,
  });
  if (!isWanted()) return true;
  if (reply.outcome === 'done') {
    dispatch({ type: 'FETCHING_MESSAGES_SUCCESS', limitNB, ...reply.data });
  } else {
    dispatch({ type: 'FETCHING_MESSAGES_FAILURE' });
  }
  return reply.outcome === 'done';
}

/** Whether a member has a group comes with their conversations: asked for where it must be known. */
export function learnOwnGroup(): void {
  const { isLoadedMessages, isFetching } = getState().messages;
  if (!isLoadedMessages && !isFetching) void fetchMessagesFromAPI();
}

/** The newest conversations that the list doesn't hold yet. */
export async function fetchNewConversations(): Promise<DataConversation[]> {
  const known = getState().messages.messages.map(({ id_conversations }) => id_conversations);
  const reply = await postForm({
    path: '/app/social/messages/MessagesShow.php',
    fields: { getMessages: 1, limitNbContents: 0, indexAlreadyLoaded: known },
    shape: Conversations,
    bare: true,
  });
  return reply.outcome === 'done' ? reply.data.messages : [];
}

const Notifications = record({
  dataNotifications: list(DataNotification),
  countUnreadNotifications: number,
});
const notifications = newestPages();

/** `shown` holds the ids of the notifications on screen. */
export async function fetchNotificationsFromAPI(
  limitNb = 0,
  shown?: readonly string[],
  refreshing = false,
): Promise<boolean> {
  const isWanted = notifications.ask(limitNb);
  const { notifications: before } = getState().notifications;
  dispatch({ type: 'FETCHING_NOTIFICATIONS', limitNB: limitNb, refreshing });
  const reply = await postForm({
    path: '/app/social/notifications/notificationShow.php',
    fields: { newVersionLoadAll: 1, limitNb, indexAlreadyLoaded: shown ?? '' },
    shape: Notifications,
    bare: true,
  });
  if (!isWanted()) return true;
  if (reply.outcome !== 'done') {
    dispatch({ type: 'FETCHING_NOTIFICATIONS_FAILURE' });
    return false;
  }
  // What has been read, deleted or received meanwhile the answer doesn't know yet.
  if (getState().notifications.notifications !== before) {
    return fetchNotificationsFromAPI(limitNb, shown, refreshing);
  }
  const { dataNotifications, countUnreadNotifications: value } = reply.data;
  dispatch({
    type: 'FETCHING_NOTIFICATIONS_SUCCESS',
    limitNB: limitNb,
    notifications: dataNotifications,
  });
  dispatch({ type: 'SET_NOTIFICATIONS', value });
  return true;
}

/** A page that was asked for before the last first page no longer fits the list. */
function newestPages() {
  let beginnings = 0;
  return {
    ask(limitNB: number): () => boolean {
      if (limitNB === 0) beginnings += 1;
      const asked = beginnings;
      return () => asked === beginnings;
    },
  };
}
