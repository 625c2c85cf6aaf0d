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
  if (getState().tovreLiveReducer.currentLiveData) {
    return showToast(textsNow(PushNotifications).needLeaveLive);
  }
  const { subject, idUserHost: id_user } = extra;
  const room = RoomInfo({ id: told[0].id_poll, id_user, subject });
  if (room) roomChosen.send(room);
}
