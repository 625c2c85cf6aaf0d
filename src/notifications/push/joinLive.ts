import { screenInFront } from '../../shared/open/useInFront';
import { RoomInfo } from '../../shared/state/live';
import { roomChosen } from '../../shared/state/signals';
import { getState } from '../../shared/state/store';
import { textsNow } from '../../shared/words/texts';
import { showToast } from '../../shared/ui/Toast';
import { PushNotifications } from '../texts';
import type { PushData } from './pushData';

/** Enters the live room that a push speaks of, one room at a time. */
export function joinLive({ 0: told, 1: extra }: PushData): void {
  if (!told || !extra) return;
  const { subject, idUserHost: id_user } = extra;
  const room = RoomInfo({ id: told[0].id_poll, id_user, subject });
  const { currentLiveData: live } = getState().tovreLiveReducer;
  if (live && live.roomIDInt !== room?.id) {
    return showToast(textsNow(PushNotifications).needLeaveLive);
  }
  // Whoever is in it already comes back to it.
  const isShown = live && screenInFront() === 'TovreLiveRoom';
  if (room && !isShown) roomChosen.send(room);
}
