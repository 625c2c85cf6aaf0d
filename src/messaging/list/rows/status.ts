import { isMe } from '../../../shared/net/session';
import type { DataConversation } from '../../../shared/state/messages';
import type { StoreState } from '../../../shared/state/store';
import { seesRead } from '../../readMarks';

/** What became of the last message. */
export function statusOf(
  { id_expediteur, idElseUser, msg_read }: DataConversation,
  state: StoreState,
): 'received' | 'opened' | 'sended' {
  if (!isMe(id_expediteur)) return 'received';
  return msg_read && seesRead(state, idElseUser) ? 'opened' : 'sended';
}
