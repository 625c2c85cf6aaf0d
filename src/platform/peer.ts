import type { CameraSide, Capture, NoCapture, Peer, PeerOptions } from './peer.types';
import { captureWith, peerWith } from './peering';
import { givePlayerBack, takePlayer } from './player';

/** Calls and live rooms can be held on this device. */
export const canTalk = typeof RTCPeerConnection === 'function';

/** Held at the ear, a phone is not as loud. */
const atEar = 0.5;
/** Each with how loud the member wants it. */
const voices = new Map<HTMLAudioElement, number>();
let volume = atEar;
// A page that was loaded anew in the middle of a talk may play nothing before it is touched.
if (canTalk) {
  addEventListener('pointerup', () => {
    for (const voice of voices.keys()) if (voice.paused) voice.play().catch(() => {});
  });
}

export function openPeer(options: PeerOptions): Peer {
  const voice = Object.assign(takePlayer(), { autoplay: true, volume });
  voices.set(voice, 1);
  const { MediaStream, RTCPeerConnection } = globalThis;
  const webRTC = { MediaStream, RTCPeerConnection, mediaDevices: undefined };
  const peer = peerWith(webRTC, {
    ...options,
    onStream(stream) {
      voice.srcObject = stream as MediaStream;
      options.onStream(stream);
    },
  });
  return {
    ...peer,
    setVolume(share) {
      if (!voices.has(voice)) return;
      voices.set(voice, share);
      voice.volume = volume * share;
    },
    close() {
      peer.close();
      if (voices.delete(voice)) givePlayerBack(voice);
    },
  };
}

export const openMicrophone = (onLost: () => void): Promise<Capture | NoCapture> =>
  captureWith(navigator, { audio: true }, onLost);

/** Whether the member isn't asked once more when it is opened again. */
export async function opensAgain(): Promise<boolean> {
  try {
    const microphone = { name: 'microphone' as PermissionName };
    return (await navigator.permissions.query(microphone)).state === 'granted';
  } catch {
    // Some browsers don't tell.
    return false;
  }
}

export function openCamera(side: CameraSide, onLost: () => void): Promise<Capture | NoCapture> {
  const facingMode = side === 'front' ? 'user' : 'environment';
  return captureWith(navigator, { video: { facingMode } }, onLost);
}

/** Where the voices of others are heard: for all around (true), or at the ear; null: nobody talks. */
export function setLoudspeaker(on: boolean | null): void {
  volume = on ? 1 : atEar;
  for (const [voice, share] of voices) voice.volume = volume * share;
}
