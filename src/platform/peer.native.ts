import { MediaStream, RTCPeerConnection, mediaDevices } from 'react-native-webrtc';
import { watchFront } from './appState';
import { renewAudioUse, setAudioUse } from './audioMode';
import type { CameraSide, Capture, NoCapture, Peer, PeerOptions } from './peer.types';
import type { WebRTC } from './peering';
import { captureWith, peerWith } from './peering';

export const canTalk = true;

/** Made after the browser's own, with the same names for what is used here. */
const webRTC = { MediaStream, RTCPeerConnection, mediaDevices } as unknown as WebRTC;

export function openPeer(options: PeerOptions): Peer {
  let theirs: MediaStream | null = null;
  let share = 1;
  // The engine counts up to 10; 1 is the voice as it comes.
  const set = () => theirs?.getAudioTracks().forEach((track) => track._setVolume(share));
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
      // The engine keeps every stream until it is told.
      theirs?.release(false);
      peer.close();
    },
  };
}

export const openMicrophone = (onLost: () => void) => capture({ audio: true }, onLost);

export async function openCamera(
  side: CameraSide,
  onLost: () => void,
): Promise<Capture | NoCapture> {
  const facingMode = side === 'front' ? 'user' : 'environment';
  const camera = await capture({ video: { facingMode, frameRate: 30 } }, onLost);
  if (typeof camera === 'string' || process.env.EXPO_OS === 'ios') return camera;
  // Android takes it from an app that the member leaves, and never gives it back by itself.
  const unwatch = watchFront((front) =>
    (camera.stream as MediaStream).getVideoTracks().forEach((track) => (track.enabled = front)),
  );
  return {
    stream: camera.stream,
    stop() {
      unwatch();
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
  void setAudioUse('talk', on === null ? null : on ? 'microphone' : 'ear');
}
