import { flip } from '../shared/ask/flip';
import type { Request } from '../shared/ask/useRequest';
import { changed, flag, record } from '../shared/net/shapes';
import { dispatch, getState } from '../shared/state/store';
import { showToast } from '../shared/ui/Toast';
import { textsNow } from '../shared/words/texts';
import { Messages } from './list/texts';

const Infos = record({ infos: record({ contentNotifications: flag }) });

/** Whether the member is told of what somebody writes to them. `show` does so beside the list. */
export function notifyOf(
  idElseUser: string,
  on: boolean,
  show?: (isOn: boolean) => void,
): Request<unknown> {
  return flip({
    path: '/app/social/messages/conversationSetNotifications.php',
    fields: { type: 'messages', idContent: idElseUser },
    unread: true,
    to: on,
    stands: {
      path: '/app/social/messages/conversationInfos.php',
      fields: { idElseUser },
      shape: changed(Infos, ({ infos }) => infos.contentNotifications),
    },
    show(isOn) {
      show?.(isOn);
      const row = getState().messages.list.rows.find((other) => other.idElseUser === idElseUser);
      if (!row || row.notificationsStatus === isOn) return;
      dispatch({ type: 'NOTIFICATION_STATUS_MESSAGE', value: idElseUser });
    },
    onDone: () => showToast(textsNow(Messages)[on ? 'notifOn' : 'notifOff']),
  });
}
