import { vibrateOnAndroid } from '../../../platform/haptics';
import { inTurn } from '../../../shared/ask/inTurn';
import { sendRequest } from '../../../shared/ask/useRequest';
import { repeatable } from '../../../shared/net/requests';
import { openSheet } from '../../../shared/open/openSheet';
import type { DataConversation } from '../../../shared/state/messages';
import { dispatch, getState } from '../../../shared/state/store';
import { showToast } from '../../../shared/ui/Toast';
import { textsNow } from '../../../shared/words/texts';
import { notifyOf } from '../../notifyOf';
import { removeConversation } from '../../remove';
import { Messages } from '../texts';

/** What can be done with a conversation without opening it. */
export function openOptions(conversation: DataConversation): void {
  const { idElseUser, nom, pseudoUser, notificationsStatus } = conversation;
  vibrateOnAndroid(1);
  openSheet('modalOptionsMessages', {
    title: nom || pseudoUser,
    conversation,
    pin: () => pin(conversation),
    setNotifications: () => sendRequest(notifyOf(idElseUser, !notificationsStatus)),
    remove: () => sendRequest(removeConversation(idElseUser)),
  });
}

const rows = () => getState().messages.list.rows;

function pin({ idElseUser, pinned }: DataConversation): void {
  const former = rows();
  const set = (now: boolean) =>
    dispatch({ type: 'SET_STATUS_PIN_CONVERSATION', value: { idElseUser, pinned: now } });
  const request = inTurn(`pin ${idElseUser}`, {
    ...repeatable({
      path: '/app/social/messages/MessagesActions.php',
      fields: { type: 'setPinnedConv', action: pinned ? 0 : 1, idElseUser },
      unread: true,
    }),
    now: () => set(!pinned),
    undo() {
      set(pinned);
      const value = rows().find((row) => row.idElseUser === idElseUser);
      if (pinned || !value) return;
      // Pinned, it went to the top.
      dispatch({ type: 'DELETE_CONVERSATION', value: idElseUser });
      dispatch({ type: 'CONVERSATION_PUT_BACK', value, former });
    },
    onDone: () => showToast(textsNow(Messages)[pinned ? 'unpinned' : 'pinned']),
  });
  sendRequest(request);
}
