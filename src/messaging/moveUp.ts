import type { DataConversation } from '../shared/state/messages';
import { dispatch, getState } from '../shared/state/store';

/** The conversation in which the member has just written heads the list. */
export function moveUp(value: DataConversation): void {
  // Best friends have a card of their own above it.
  if (getState().profileUpdate.BFF?.BFF_idUser === value.idElseUser) return;
  dispatch({ type: 'SEND_MESSAGE_CONVERSATION', value });
}
