import { useAppEvent } from '../shared/ask/appSocket';
import { session } from '../shared/net/session';
import type { DataConversation } from '../shared/state/messages';
import { dispatch, getState } from '../shared/state/store';
import { ConversationEvent, personalChannel } from './records';

/** Keeps the list of conversations and its badge current, whatever screen is open. */
export default function Incoming() {
  useAppEvent(personalChannel(session.idUserSession), ConversationEvent, (event) => {
    const idElseUser = event.idUser;
    if (event.type === 'typing') {
      dispatch({ type: 'SET_USER_TYPING', value: { idElseUser, typing: event.typing } });
    } else if (event.type === 'onConv') {
      const { onConvStatus } = event;
      dispatch({ type: 'SET_USER_ON_CONV', value: { idElseUser, onConvStatus } });
    } else if (event.dataMessage.idElseUser === idElseUser) {
      take(event.dataMessage);
    }
  });
  return null;
}

function take(message: DataConversation): void {
  const { idElseUser: userID } = message;
  const { messages, profileUpdate } = getState();
  const { BFF } = profileUpdate;
  const isOpen = messages.idUserCurrent === userID;
  const isFromBestFriend = BFF?.BFF_idUser === userID;

  if (!isOpen) dispatch({ type: 'SET_MESSAGES', value: { type: 'add', userID } });
  if (!isFromBestFriend) dispatch({ type: 'ADD_MESSAGE_CONVERSATION', value: message });
  // Best friends have a card of their own above the list.
  else if (!isOpen) dispatch({ type: 'UPDATE_MSG_BFF', value: BFF.BFF_unread + 1 });
}
