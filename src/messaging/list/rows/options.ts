import { flip } from '../../../shared/ask/flip';
import { sendRequest } from '../../../shared/ask/useRequest';
import { changed, flag, record } from '../../../shared/net/shapes';
import { openSheet } from '../../../shared/open/openSheet';
import type { DataConversation } from '../../../shared/state/messages';
import { dispatch, getState } from '../../../shared/state/store';
import { showToast } from '../../../shared/ui/Toast';
import { textsNow } from '../../../shared/words/texts';
import { vibrate } from '../../../platform/haptics';
import { Messages } from '../texts';

/** What can be done with a conversation without opening it. */
export function openOptions(conversation: DataConversation): void {
  vibrate(1);
  openSheet('modalOptionsMessages', {
    title: conversation.nom || conversation.pseudoUser,
    conversation,
    pin: () => pin(conversation),
    setNotifications: () => setNotifications(conversation),
    remove: () => remove(conversation),
  });
}

function pin({ idElseUser, pinned }: DataConversation): void {
  const set = (now: boolean) =>
    dispatch({ type: 'SET_STATUS_PIN_CONVERSATION', value: { idElseUser, pinned: now } });
  sendRequest({
    path: '/app/social/messages/MessagesActions.php',
    fields: { type: 'setPinnedConv', action: pinned ? 0 : 1, idElseUser },
    now: () => set(!pinned),
    undo: () => set(pinned),
    onDone: () => showToast(textsNow(Messages)[pinned ? 'unpinned' : 'pinned']),
  });
}

const Infos = record({ infos: record({ contentNotifications: flag }) });

function setNotifications({ idElseUser, notificationsStatus }: DataConversation): void {
  const rows = () => getState().messages.messages;
  sendRequest(
    flip({
      path: '/app/social/messages/conversationSetNotifications.php',
      fields: { type: 'messages', idContent: idElseUser },
      to: !notificationsStatus,
      stands: {
        path: '/app/social/messages/conversationInfos.php',
        fields: { idElseUser },
        shape: changed(Infos, ({ infos }) => infos.contentNotifications),
      },
      show(isOn) {
        const row = rows().find((other) => other.idElseUser === idElseUser);
        if (row?.notificationsStatus === isOn) return;
        dispatch({ type: 'NOTIFICATION_STATUS_MESSAGE', value: idElseUser });
      },
      onDone: () => showToast(textsNow(Messages)[notificationsStatus ? 'notifOff' : 'notifOn']),
    }),
  );
}

function remove(conversation: DataConversation): void {
  const { idElseUser } = conversation;
  const isUnread = getState().badgeCount.messagesCount.includes(idElseUser);
  const count = (type: 'add' | 'substract') =>
    dispatch({ type: 'SET_MESSAGES', value: { type, userID: idElseUser } });
  sendRequest({
    path: '/app/social/messages/conversationDelete.php',
    fields: { type: 'messages', idContent: idElseUser },
    now() {
      dispatch({ type: 'DELETE_CONVERSATION', value: idElseUser });
      count('substract');
    },
    undo() {
      dispatch({ type: 'SEND_MESSAGE_CONVERSATION', value: conversation });
      if (isUnread) count('add');
    },
    onDone: () => showToast(textsNow(Messages).deletedConv),
  });
}
