import { MediaStream, RTCPeerConnection, mediaDevices } from 'react-native-webrtc';
import { setAudioMode } from './audioMode';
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
  };
}

export const openMicrophone = () => capture({ audio: true });

export const openCamera = (side: CameraSide) =>
  capture({ video: { facingMode: side === 'front' ? 'user' : 'environment', frameRate: 30 } });

async function capture(wanted: MediaStreamConstraints): Promise<Capture | NoCapture> {
  const opened = await captureWith(webRTC, wanted);
  if (typeof opened === 'string') return opened;
  const { stream } = opened;
  // A track that is only stopped keeps the phone's camera.
  return { stream, stop: () => (stream as MediaStream).release() };
}

export function setLoudspeaker(on: boolean | null): void {
  void setAudioMode(on === null ? 'sound' : on ? 'microphone' : 'ear');
}
