import { session } from '../shared/net/session';
import { getState } from '../shared/state/store';
import { showToast } from '../shared/ui/Toast';
import { textsNow } from '../shared/words/texts';
import { changeLive, currentLive, letKnow, newLine, setLive, tellRoom } from './live';
import { changeUser, offStage } from './room';
import { LiveRoom, StaffTools } from './texts';

/** What a member does with themselves in a live room. */

export const leaveLive = () => setLive(null);

export function askToSpeak(): void {
  const { isGhost, isUserAsked } = currentLive() ?? {};
  const texts = textsNow(LiveRoom);
  if (isGhost) return showToast(texts.ghostCantSpeak);
  if (isUserAsked) return;
  const { pseudo, profile_img } = getState().profileUpdate.userInfos;
  if (!tellRoom('askHost', { pseudo, profile_img })) return;
  changeLive(() => ({ isUserAsked: true }));
  showToast(texts.askIntervenant);
}

/** The host lets somebody speak (1), or not. */
export const answerAsker = (idElseUser: string, action: 0 | 1) =>
  tellRoom('answerHost', { action, idElseUser, typeStatus: 1 });

export function stepDown(): void {
  if (tellRoom('becomeAuditor', { byHost: false })) changeLive(() => offStage);
}

export function setMicrophone(on: boolean): void {
  const texts = textsNow(LiveRoom);
  // Nobody is seen without being heard.
  if (!on && currentLive()?.cameraStatus) setCamera(false);
  changeLive((live) => ({
    ...changeUser(live, session.idUserSession, { muted: !on }),
    isMuted: !on,
  }));
  letKnow('mute', { status: !on });
  showToast(on ? texts.micEnabled : texts.micDisabled);
}

export function setCamera(on: boolean): void {
  if (on && currentLive()?.isMuted) return showToast(textsNow(LiveRoom).needMicro);
  changeLive((live) => ({
    ...changeUser(live, session.idUserSession, { cameraStatus: on }),
    cameraStatus: on,
  }));
  letKnow('camera', { cameraStatus: on });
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
  const { isGhost = false } = currentLive() ?? {};
  if (isGhost) showToast(textsNow(StaffTools).showFirst);
  return !isGhost;
}

/** Staff may be in a room unseen. */
export function setGhost(ghost: boolean): void {
  const live = currentLive();
  const texts = textsNow(StaffTools);
  if (!live) return;
  if (live.userHostRoom === session.idUserSession) return showToast(texts.hostShown);
  const { pseudo, profile_img } = getState().profileUpdate.userInfos;
  const isTold = ghost
    ? tellRoom('disconnectUser', { ghost: 1 })
    : tellRoom('connectUser', { pseudo, profile_img, ghost: 0 });
  if (!isTold) return;
  changeLive(() => (ghost ? { ...offStage, isGhost: true } : { isGhost: false }));
  showToast(ghost ? texts.isHidden : texts.isShown);
}
