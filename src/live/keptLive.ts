import { watchLastMoment } from '../platform/lastMoment';
import { removeTexts, writeTexts } from '../platform/storage';
import { readJSON } from '../platform/storedJSON';
import { duringStay } from '../shared/net/session';
import { id, list, number, orNull, record, text } from '../shared/net/shapes';
import type { CurrentLive } from '../shared/state/live';
import { LiveUser } from '../shared/state/live';
import { currentLive, meIn } from './live';
import { enteredLive } from './room';

const place = 'ongoingLive';

/** So long after its last moment an app may still lead back: the service tells whether the room is there. */
const holds = 30_000;

const Kept = record({
  until: number,
  room: record({ id, id_user: id, subject: text, liveStatus: number }),
  /** null: they were there unseen. */
  own: orNull(LiveUser),
  mutedUsers: list(id),
});

/** From now on the device keeps which live the member is in, until the function that it returns is called. */
export function keepLive(): () => void {
  const unwatch = watchLastMoment(() => {
    const live = currentLive();
    if (!live) return;
    const { roomIDInt, userHostRoom, subject, liveStatus, mutedUsers } = live;
    const room = { id: roomIDInt, id_user: userHostRoom, subject, liveStatus };
    const kept = { until: Date.now() + holds, room, own: meIn(live), mutedUsers };
    void writeTexts({ [place]: JSON.stringify(kept) });
  });
  return () => {
    unwatch();
    void removeTexts(place);
  };
}

/** The live in which the app was closed a moment ago. It is told once. */
export async function takeKeptLive(): Promise<CurrentLive | null> {
  const kept = Kept(await duringStay(readJSON(place)));
  if (!kept) return null;
  void removeTexts(place);
  const { until, room, own, mutedUsers } = kept;
  if (until < Date.now()) return null;
  return { ...enteredLive(room), dataUsers: own ? [own] : [], mutedUsers };
}
