import { canBeHeard } from '../shared/media/ownMedia';
import { session } from '../shared/net/session';
import type { LiveUser } from '../shared/state/live';
import { showToast } from '../shared/ui/Toast';
import { textsNow } from '../shared/words/texts';
import {
  arrive,
  changeLive,
  changeMe,
  currentLive,
  letKnow,
  meIn,
  newLine,
  setLive,
  setOwn,
  tellRoom,
} from './live';
import { changeUser, silent } from './room';
import { LiveRoom, RoomNews, StaffTools } from './texts';

/** What a member does with themselves in a live room. */

export const leaveLive = () => setLive(null);

export async function askToSpeak(): Promise<void> {
  const me = await wantsToSpeak();
  if (!me || me.asked) return;
  const { pseudo, profile_img } = me;
  if (!tellRoom('askHost', { pseudo, profile_img })) return;
  wait();
  showToast(textsNow(LiveRoom).askIntervenant);
}

/** Staff speak without asking. */
export async function speakUnasked(): Promise<void> {
  const me = await wantsToSpeak();
  if (!me) return;
  const { idUser: idElseUser } = me;
  const idUser = currentLive()?.userHostRoom;
  if (!tellRoom('answerHost', { idUser, action: 1, idElseUser, typeStatus: 1 })) return;
  // Their own wish, as a request would be.
  wait();
  showToast(textsNow(StaffTools).heard);
}

/** By this device alone they are heard, once they may speak. */
const wait = () =>
  changeLive((live) => ({
    ...changeUser(live, session.idUserSession, { asked: true }),
    hasAsked: true,
  }));

/** The member, if they can be heard and are still in the room: the browser may have asked them first. */
async function wantsToSpeak(): Promise<LiveUser | undefined> {
  const live = currentLive();
  if (!meIn(live)) return void showToast(textsNow(LiveRoom).ghostCantSpeak);
  const isHeard = await canBeHeard();
  return isHeard && currentLive()?.stay === live?.stay ? meIn(currentLive()) : undefined;
}

/** The host lets somebody speak (1), or not. */
export const answerAsker = (idElseUser: string, action: 0 | 1) =>
  tellRoom('answerHost', { action, idElseUser, typeStatus: 1 });

export function stepDown(): void {
  // Before: of who only listens nobody takes it any more.
  if (meIn(currentLive())?.cameraStatus) letKnow('camera', { cameraStatus: false });
  if (tellRoom('becomeAuditor', { byHost: false })) changeMe(silent);
}

export function setMicrophone(on: boolean): void {
  setOwn({ muted: !on });
  showToast(on ? textsNow(RoomNews).micEnabled : textsNow(LiveRoom).micDisabled);
}

/** Nobody is seen without being heard. */
export function setCamera(on: boolean): void {
  if (on && meIn(currentLive())?.muted) showToast(textsNow(LiveRoom).needMicro);
  else setOwn({ cameraStatus: on });
}

export const turnCamera = () => changeLive(({ cameraSide }) => ({ cameraSide: !cameraSide }));

/** Said again if a line that hangs has lost it. */
export function write(type: 'text' | 'image' | 'sound', message: string): boolean {
  const line = newLine(type, message);
  if (!isSeen() || !tellRoom('message', line)) return false;
  changeLive(({ unheard }) => ({ unheard: [...unheard, line] }));
  return true;
}

/** So is this. */
export function vote(poll: string, voteNB: number): void {
  if (isSeen() && tellRoom('votePoll', { voteNB })) changeLive(() => ({ vote: { poll, voteNB } }));
}

export const react = (emoji: string): boolean => isSeen() && tellRoom('emojiReact', { emoji });

/** Staff who are there unseen would only talk to themselves, or give themselves away. */
export function isSeen(): boolean {
  const live = currentLive();
  const isUnseen = live !== null && !meIn(live);
  if (isUnseen) showToast(textsNow(StaffTools).showFirst);
  return !isUnseen;
}

/** Staff may be in a room unseen. */
export function setGhost(ghost: boolean): void {
  const live = currentLive();
  const texts = textsNow(StaffTools);
  if (!live) return;
  if (live.userHostRoom === session.idUserSession) return showToast(texts.hostShown);
  if (!arrive(live, ghost)) return;
  if (ghost) letKnow('disconnectUser', { ghost: 1 });
  showToast(ghost ? texts.isHidden : texts.isShown);
}
