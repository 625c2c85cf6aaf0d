import { session } from '../../shared/net/session';
import { enteredLive } from '../../shared/state/live';
import { dispatch, getState } from '../../shared/state/store';
import { textsNow } from '../../shared/words/texts';
import { showToast } from '../../shared/ui/Toast';
import { to } from '../destination';
import { go } from '../go';
import { PushNotifications } from '../texts';
import type { PushData } from './pushData';

/** Enters the live room that a push speaks of, one room at a time. */
export function joinLive({ 0: told, 1: extra }: PushData): void {
  const { tovreLiveReducer, profileUpdate } = getState();
  if (!told || !extra) return;
  if (tovreLiveReducer.currentLiveData) {
    showToast(textsNow(PushNotifications).needLeaveLive);
    return;
  }
  const value = enteredLive({
    id: told[0].id_poll,
    id_user: extra.idUserHost,
    subject: extra.subject,
    liveStatus: 0,
    idUser: session.idUserSession,
    isStaff: profileUpdate.userStatus > 0,
  });
  dispatch({ type: 'SET_CURRENT_LIVE_DATA', value });
  go(to('TovreLiveRoom'));
}
