import { added } from '../../shared/open/added';
import type { CurrentLive } from '../../shared/state/live';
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
  const room = told[0].id_poll;
  const value: CurrentLive = {
    roomID: `room${room}`,
    roomIDInt: room,
    subject: extra.subject,
    userHostRoom: extra.idUserHost,
    liveStatus: 0,
    dataUsers: [],
    dataUsersAsk: [],
    usersAskedJoin: [],
    dataUsersAdmin: [],
    expulsedUsers: [],
    mutedUsers: [],
    volumeUsers: [],
    dataMessages: [],
    messagePinned: null,
    lobbyGames: [],
    poll: null,
    date: null,
    dateJoined: Date.now(),
    appID: tovreLiveReducer.appID,
    isGhost: profileUpdate.userStatus > 0,
    isUserAsked: false,
    isIntervenant: false,
    cameraStatus: false,
    cameraSide: true,
    voiceUser: 0,
  };
  // Where there is no room to be in, nobody could leave it either.
  if (added.screens.TovreLiveRoom) dispatch({ type: 'SET_CURRENT_LIVE_DATA', value });
  go(to('TovreLiveRoom'));
}
