import { isMe } from '../../../shared/net/session';
import { hasGrade } from '../../../shared/state/grades';
import type { DataConversation } from '../../../shared/state/messages';
import type { StoreState } from '../../../shared/state/store';
import { settings } from '../../../platform/settings';

/**
 * What became of the last message. Whether somebody has read it is told to members with a grade alone,
 * and never of those who run the service or keep it to themselves.
 */
export function statusOf(
  { id_expediteur, idElseUser, msg_read }: DataConversation,
  state: StoreState,
): 'received' | 'opened' | 'sended' {
  if (!isMe(id_expediteur)) return 'received';
  const tells =
    hasGrade(state) &&
    idElseUser !== settings.serviceAccountId &&
    !settings.superAdminUsers.includes(idElseUser) &&
    !state.mainReducer.adminPrefInfos.some(
      ({ id_user, seenMsg }) => id_user === idElseUser && !seenMsg,
    );
  return tells && msg_read ? 'opened' : 'sended';
}
