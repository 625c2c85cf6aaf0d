import { openPeer, setLoudspeaker } from '../platform/peer';
import type { Capture, Peer, Signal, Stream } from '../platform/peer.types';
import { randomId } from '../platform/random';
import { changeVoice } from '../platform/voiceEffects';
import { sharedValues } from '../shared/basics/sharedValue';
import { iceServers } from '../shared/media/iceServers';
import { tellMicrophoneClosed } from '../shared/media/microphoneClosed';
import { openOwnMedia } from '../shared/media/ownMedia';
import type { CurrentLive } from '../shared/state/live';
import { getState } from '../shared/state/store';
import { showToast } from '../shared/ui/Toast';
import { textsNow } from '../shared/words/texts';
import { changeLive, letKnow } from './live';
import { RoomNews } from './texts';
import { voiceEffects } from './voiceEffects';

/** The pictures of those whose camera is on, by member. */
export const cameras = sharedValues<Stream>();

/** The way to one other member of the room. */
interface Link {
  talk: string;
  peer: Peer;
  /** Who has opened it sees whom it leads to; staff may come unseen. */
  isOwn: boolean;
  /** What the member says gets there. */
  isOpen: boolean;
}

export interface Voices {
  /** Lets hear and see whom the room lets speak. */
  follow(live: CurrentLive): void;
  hear(from: string, talk: string, signal: Signal): void;
  /** While a sound is played for all, nobody else is heard. */
  hush(on: boolean): void;
  close(): void;
}

/**
 * Sound and picture of a room, from device to device. Who listens opens a way to each one who speaks;
 * of two who speak, the one with the smaller id does.
 */
export function openVoices(me: string, subject: string): Voices {
  const links = new Map<string, Link>();
  let live: CurrentLive | null = null;
  let wantsVoice = false;
  let side: 'front' | 'back' | null = null;
  let voiceUser = 0;
  let changed: Capture | null = null;
  let isHushed = false;
  let isSpeaking = false;

  /** Leads to nobody: it tells how loud the member speaks while nobody listens. */
  const meter = openPeer({ opens: true, servers: [], onSignal() {}, onWay() {}, onStream() {} });
  const own = openOwnMedia({
    notice: { title: textsNow(RoomNews).ongoing, text: subject },
    onChange(kind, capture) {
      if (kind === 'audio') {
        meter.send(kind, capture);
        return sendVoice();
      }
      for (const { peer } of links.values()) peer.send(kind, capture);
      cameras.set(me, capture?.stream);
    },
    onClosedTo(kind, why) {
      const isVoice = kind === 'audio';
      changeLive(() => (isVoice ? { isMuted: true } : { cameraStatus: false }));
      letKnow(isVoice ? 'mute' : 'camera', isVoice ? { status: true } : { cameraStatus: false });
      if (isVoice && why === 'refused') tellMicrophoneClosed();
      else showToast(textsNow(RoomNews)[isVoice ? 'noMicrophone' : 'noCamera'], 'long');
    },
  });

  /** With the effect that the member has chosen. */
  function sendVoice(): void {
    const voice = own.now.audio;
    const effect = voiceEffects.find(({ id }) => id === voiceUser)?.effect;
    changed?.stop();
    changed = voice && effect ? changeVoice(voice.stream, effect) : null;
    for (const { peer } of links.values()) peer.send('audio', changed ?? voice);
  }

  function link(other: string, talk: string, isOwn: boolean): void {
    const peer = openPeer({
      opens: isOwn,
      servers: iceServers(),
      onSignal: (signal) => letKnow('signal', { idElseUser: other, talk, signal }),
      onWay: (isOpen) => {
        const now = links.get(other);
        if (now?.peer !== peer) return;
        now.isOpen = isOpen;
        if (!isOpen && !speaks(other)) cut(other);
      },
      onStream: (stream) => cameras.set(other, stream),
    });
    peer.send('audio', changed ?? own.now.audio);
    peer.send('video', own.now.video);
    links.set(other, { talk, peer, isOwn, isOpen: false });
    tune(other);
  }

  function cut(other: string): void {
    links.get(other)?.peer.close();
    links.delete(other);
    cameras.set(other, undefined);
  }

  function tune(other: string): void {
    const volume = live?.volumeUsers.find(({ idUser }) => idUser === other)?.volume ?? 100;
    const { allBlockedAndBlockerUsers } = getState().profileUpdate;
    const isQuiet =
      isHushed ||
      !speaks(other) ||
      live?.mutedUsers.includes(other) ||
      allBlockedAndBlockerUsers.includes(other);
    links.get(other)?.peer.setVolume(isQuiet ? 0 : volume / 100);
  }

  const speaks = (idUser: string) =>
    live?.userHostRoom === idUser ||
    !!live?.dataUsers.find((user) => user.idUser === idUser)?.coHost;

  async function measure(): Promise<void> {
    // Phones measure only what really gets to somebody.
    const { peer } = [...links.values()].find(({ isOpen }) => isOpen) ?? { peer: meter };
    const level = wantsVoice ? await peer.level().catch(() => 0) : 0;
    if (level > 0.01 === isSpeaking) return;
    if (letKnow('userSpeakStatus', { isSpeakingUser: !isSpeaking })) isSpeaking = !isSpeaking;
  }

  setLoudspeaker(true);
  const measuring = setInterval(() => void measure(), 500);

  return {
    follow(next) {
      live = next;
      const isOnStage = live.userHostRoom === me || live.isIntervenant;
      const hasVoice = isOnStage && !live.isMuted;
      if (hasVoice !== wantsVoice) void own.setMicrophone((wantsVoice = hasVoice));
      if (live.voiceUser !== voiceUser) {
        voiceUser = live.voiceUser;
        sendVoice();
      }
      const nextSide = isOnStage && live.cameraStatus ? (live.cameraSide ? 'front' : 'back') : null;
      if (nextSide !== side) void own.setCamera((side = nextSide));

      const isHere = new Set(live.dataUsers.map(({ idUser }) => idUser));
      for (const [other, { isOwn }] of links) {
        if (
          isOwn ? !isHere.has(other) || !(speaks(other) || isOnStage) : !isOnStage && !speaks(other)
        ) {
          cut(other);
        }
      }
      for (const other of isHere) {
        const opens = speaks(other) && (!isOnStage || Number(me) < Number(other));
        if (other !== me && opens && !links.has(other)) link(other, randomId(4), true);
        tune(other);
      }
    },

    hear(from, talk, signal) {
      const isNew = links.get(from)?.talk !== talk;
      if (isNew) {
        // The rest of an old one.
        if (!('description' in signal) || signal.description.type !== 'offer') return;
        cut(from);
        link(from, talk, false);
      }
      links.get(from)!.peer.hear(signal);
    },

    hush(on) {
      isHushed = on;
      [...links.keys()].forEach(tune);
    },

    close() {
      clearInterval(measuring);
      [...links.keys()].forEach(cut);
      meter.close();
      changed?.stop();
      own.close();
      cameras.clear();
      setLoudspeaker(null);
    },
  };
}
