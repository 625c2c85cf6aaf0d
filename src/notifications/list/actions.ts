import { sendRequest } from '../../shared/ask/useRequest';
import { fetchNotificationsFromAPI } from '../../shared/state/fetchers';
import type { DataNotification } from '../../shared/state/notifications';
import { dispatch, getState } from '../../shared/state/store';
import { showToast } from '../../shared/ui/Toast';
import { textsNow } from '../../shared/words/texts';
import { Notifications } from '../texts';

const path = '/app/social/notifications/notificationsActions.php';

/** The next load tells what is read: nobody needs to hear that this one got lost. */
export function markRead({ id }: DataNotification): void {
  sendRequest({
    path,
    fields: { idNotification: id, action: 'markRead' },
    now() {
      dispatch({ type: 'SET_NOTIFICATIONS', value: 'substract' });
      dispatch({ type: 'NOTIFICATION_MARK_READ', value: id });
    },
    silent: true,
  });
}

export function markAllRead(): void {
  sendRequest({
    path,
    fields: { idNotification: 0, action: 'markReadAll' },
    now() {
      dispatch({ type: 'NOTIFICATION_MARK_ALL' });
      dispatch({ type: 'SET_NOTIFICATIONS', value: 0 });
    },
    undo: keep(),
    onDone: () => showToast(textsNow(Notifications).markAsReadAll),
  });
}

export function remove({ id, notif_read }: DataNotification): void {
  sendRequest({
    path,
    fields: { idNotification: id, action: 'delete' },
    now() {
      dispatch({ type: 'NOTIFICATION_DELETE', value: id });
      if (!notif_read) dispatch({ type: 'SET_NOTIFICATIONS', value: 'substract' });
    },
    undo: keep(),
  });
}

export function removeAll(): void {
  sendRequest({
    path,
    fields: { idNotification: 0, action: 'deleteAll' },
    now() {
      dispatch({ type: 'NOTIFICATION_DELETE_ALL' });
      dispatch({ type: 'SET_NOTIFICATIONS', value: 0 });
    },
    undo: keep(),
    onDone: () => showToast(textsNow(Notifications).notifDeleted),
  });
}

/** Lets somebody follow the member, or not. */
export function answerRequest(request: DataNotification, accepts: boolean): void {
  const { id, id_user_send, pseudoUserSend } = request;
  const restore = keep();
  const followers = () => getState().profileUpdate.userInfos.followers;
  const setFollowers = (newValue: number) =>
    dispatch({ type: 'EDIT_USER_INFOS', value: { type: 'followers', newValue } });
  sendRequest({
    path: '/app/users/userFollow.php',
    fields: { idElseUser: id_user_send, type: accepts ? 2 : -2 },
    now() {
      dispatch({ type: 'NOTIFICATION_DELETE', value: id });
      if (accepts) setFollowers(followers() + 1);
    },
    undo() {
      restore();
      if (accepts) setFollowers(followers() - 1);
    },
    onDone() {
      const { requestFollow, accepted, refused } = textsNow(Notifications);
      showToast(`${requestFollow} ${pseudoUserSend} ${accepts ? accepted : refused}`);
      sendRequest({ path, fields: { idNotification: id, action: 'delete' }, silent: true });
    },
  });
}

export const reload = () => fetchNotificationsFromAPI(0, undefined, true);

/** The list and its count as they are now, to be put back if the service says no. */
function keep(): () => void {
  const { notifications } = getState().notifications;
  const { notificationsCount } = getState().badgeCount;
  return () => {
    dispatch({ type: 'FETCHING_NOTIFICATIONS_SUCCESS', limitNB: 0, notifications });
    dispatch({ type: 'SET_NOTIFICATIONS', value: notificationsCount });
  };
}
