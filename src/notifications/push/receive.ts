import { screenInFront } from '../../shared/open/useInFront';
import { hearFollow } from '../../shared/state/follows';
import type { DataNotification } from '../../shared/state/notifications';
import { conversationOutdated, friendAccepted, pushCame } from '../../shared/state/signals';
import { dispatch, getState } from '../../shared/state/store';
import { countUnread } from '../../shared/state/unread';
import { textsNow } from '../../shared/words/texts';
import type { PushNotification } from '../../platform/push.types';
import { Notifications } from '../texts';
import { PushData } from './pushData';

/** While the app is open most pushes only bring it up to date; a few are shown all the same. */
export function receive({ data, show }: PushNotification, isInFront: boolean): void {
  const push = PushData(data);
  if (!push) return;
  const isCall = push[0]?.[0].type === 'call';
  const shows = isCall
    ? !isInFront
    : take(push, isInFront) || getState().mainReducer.dezarodaderShowed;
  // Not before the phone's own event has ended, by which the app has just held the push back.
  if (shows) setTimeout(show);
}

const alwaysShown = ['swipe', 'group', 'message_react'];

/** Takes in what a push tells; true when the member should see it too. */
function take({ notif_type: type, id, 0: told }: PushData, isInFront: boolean): boolean {
  const { mainReducer, notifications } = getState();
  pushCame.send(type);
  if (alwaysShown.includes(type)) return true;
  if (type === 'message') return false;
  if (type === 'tovregame_invit') return mainReducer.tovreGameInvitations === null;
  if (type === 'askQuestion') {
    const value = notifications.questionsReceivedNB + 1;
    dispatch({ type: 'SET_QUESTIONS_RECEIVED_NB', value });
    return false;
  }
  if (type === 'user_follow_accept') hearFollow(id, 1);
  // Both have a card of their own among the conversations from now on.
  if (type === 'accept_bff') friendAccepted.send();
  if (type === 'group_accept') conversationOutdated.send(null);
  count(type);
  // While the member looks at a group, nothing is announced.
  if (!isInFront || screenInFront() !== 'GroupHome') {
    if (type === 'group_msg') dispatch({ type: 'SET_GROUP_NOTIF', value: true });
    if (!told || told[0].notifCreatedContent) return true;
  }
  if (told?.[1] && told[0].notificationType && !told[0].isDashboard) add(told[1]);
  return false;
}

/** The member's numbers, as profiles and badges show them. */
function count(type: string): void {
  const { nbProfileVisited, userInfos } = getState().profileUpdate;
  if (type === 'user_visit_profile') {
    dispatch({ type: 'SET_NB_PROFILE_VISITED', value: nbProfileVisited + 1 });
  }
  const field = ({ user_vov: 'nbVov', user_follow: 'followers' } as const)[type];
  if (field) {
    const newValue = userInfos[field] + 1;
    dispatch({ type: 'EDIT_USER_INFOS', value: { type: field, newValue } });
  }
}

const secretNames = ['blurred', 'Love Game'];

/** A list that hasn't been loaded yet will bring it by itself; its badge rises at once. */
function add(notification: DataNotification): void {
  const { status, rows } = getState().notifications.list;
  if (status !== 'ready') return void countUnread();
  const { type, id_poll, target, pseudoUserSend } = notification;
  const isKnown = rows.some(
    (other) => other.type === type && other.id_poll === id_poll && other.target === target,
  );
  if (!isKnown) dispatch({ type: 'SET_NOTIFICATIONS', value: 'add' });
  const name = secretNames.includes(pseudoUserSend)
    ? textsNow(Notifications).aUser
    : pseudoUserSend;
  dispatch({ type: 'NOTIFICATION_ADD', value: { ...notification, pseudoUserSend: name } });
}
