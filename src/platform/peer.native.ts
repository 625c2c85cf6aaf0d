import { MediaStream, RTCPeerConnection, mediaDevices } from 'react-native-webrtc';
import { watchFront } from './appState';
import { renewAudioUse, setAudioUse } from './audioMode';
import { isCameraTaken, watchCamera } from './oneCamera';
import { isPhoning } from './ongoingTalk';
import type { CameraSide, Capture, NoCapture, Peer, PeerOptions } from './peer.types';
import type { WebRTC } from './peering';
import { captureWith, peerWith } from './peering';

export const canTalk = true;

/** Made after the browser's own, with the same names for what is used here. */
const webRTC = { MediaStream, RTCPeerConnection, mediaDevices } as unknown as WebRTC;

/**
 * Android lets a talk go on in the midst of a telephone call: the member would hear both, and on older
 * phones be heard by all. Nothing tells of one, so it is looked for.
 */
let isHushed = false;
/** Of every voice here, the member's own too: lets it be heard, or not. */
const voices = new Set<() => void>();
let looking: ReturnType<typeof setInterval> | undefined;

function look(): void {
  if (isHushed === isPhoning()) return;
  isHushed = !isHushed;
  voices.forEach((set) => set());
  // The talk takes back the phone's loudspeaker.
  if (!isHushed) renewAudioUse();
}

export function openPeer(options: PeerOptions): Peer {
  let theirs: MediaStream | null = null;
  let share = 1;
  // The engine counts up to 10; 1 is the voice as it comes.
  const set = () =>
    theirs?.getAudioTracks().forEach((track) => track._setVolume(isHushed ? 0 : share));
  voices.add(set);
  const peer = peerWith(webRTC, {
    ...options,
    onWay(isOpen) {
      if (isOpen) renewAudioUse();
      options.onWay(isOpen);
    },
    onStream(stream) {
      theirs = stream as MediaStream;
      set();
      options.onStream(stream);
    },
  });
  return {
    ...peer,
    setVolume(next) {
      share = next;
      set();
    },
    close() {
      voices.delete(set);
      // The engine keeps every stream until it is told.
      theirs?.release(false);
      peer.close();
    },
  };
}

export async function openMicrophone(onLost: () => void): Promise<Capture | NoCapture> {
  const microphone = await capture({ audio: true }, onLost);
  if (typeof microphone === 'string') return microphone;
  const tracks = (microphone.stream as MediaStream).getAudioTracks();
  const set = () => tracks.forEach((track) => (track.enabled = !isHushed));
  voices.add(set);
  set();
  return {
    stream: microphone.stream,
    stop() {
      voices.delete(set);
      microphone.stop();
    },
  };
}

export async function openCamera(
  side: CameraSide,
  onLost: () => void,
): Promise<Capture | NoCapture> {
  const facingMode = side === 'front' ? 'user' : 'environment';
  const camera = await capture({ video: { facingMode, frameRate: 30 } }, onLost);
  if (typeof camera === 'string' || process.env.EXPO_OS === 'ios') return camera;
  // Android takes it from an app that the member leaves, or for a photo, and never gives it back by itself.
  const tracks = (camera.stream as MediaStream).getVideoTracks();
  let isInFront = true;
  const set = () => tracks.forEach((track) => (track.enabled = isInFront && !isCameraTaken()));
  const unwatch = [
    watchCamera(set),
    watchFront((front) => {
      isInFront = front;
      set();
    }),
  ];
  return {
    stream: camera.stream,
    stop() {
      unwatch.forEach((end) => end());
      camera.stop();
    },
  };
}

async function capture(
  wanted: MediaStreamConstraints,
  onLost: () => void,
): Promise<Capture | NoCapture> {
  const opened = await captureWith(webRTC, wanted, onLost);
  if (typeof opened === 'string') return opened;
  const { stream } = opened;
  // A track that is only stopped keeps the phone's camera.
  return { stream, stop: () => (stream as MediaStream).release() };
}

export function setLoudspeaker(on: boolean | null): void {
  clearInterval(looking);
  if (on === null) isHushed = false;
  else if (process.env.EXPO_OS === 'android') looking = setInterval(look, 1000);
  void setAudioUse('talk', on === null ? null : on ? 'microphone' : 'ear');
}
