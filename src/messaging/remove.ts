import type { Request } from '../shared/ask/useRequest';
import { seenIn } from '../shared/net/requests';
import { id, list, record } from '../shared/net/shapes';
import { latestWith } from '../shared/state/conversationPages';
import { forgetMessages } from '../shared/state/conversations';
import { dispatch, getState } from '../shared/state/store';
import { showToast } from '../shared/ui/Toast';
import { textsNow } from '../shared/words/texts';
import { Messages } from './list/texts';

/** Takes a whole conversation away; the list has it again when the service doesn't. */
export function removeConversation(idElseUser: string): Request<unknown> {
  const { messages, badgeCount } = getState();
  const former = messages.list.rows;
  const row = former.find((each) => each.idElseUser === idElseUser);
  const isUnread = badgeCount.messagesCount.includes(idElseUser);
  const count = (type: 'add' | 'substract') =>
    dispatch({ type: 'SET_MESSAGES', value: { type, userID: idElseUser } });
  return {
    path: '/app/social/messages/conversationDelete.php',
    fields: { type: 'messages', idContent: idElseUser },
    unread: true,
    arrival: seenIn(
      latestWith(idElseUser, list(record({ id }))),
      ({ messages }) => messages.length === 0,
    ),
    now() {
      dispatch({ type: 'DELETE_CONVERSATION', value: idElseUser });
      count('substract');
    },
    undo() {
      if (row) dispatch({ type: 'CONVERSATION_PUT_BACK', value: row, former });
      if (isUnread) count('add');
    },
    onDone() {
      forgetMessages(idElseUser);
      showToast(textsNow(Messages).deletedConv);
    },
  };
}
