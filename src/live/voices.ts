import { openPeer, setLoudspeaker } from '../platform/peer';
import type { Capture, Peer, Signal, Stream } from '../platform/peer.types';
import { randomId } from '../platform/random';
import { changeVoice } from '../platform/voiceEffects';
import { isConnected } from '../shared/ask/appSocket';
import { sharedValues } from '../shared/basics/sharedValue';
import { clipHeard } from '../shared/media/hearAlone';
import { iceServers } from '../shared/media/iceServers';
import { openOwnMedia } from '../shared/media/ownMedia';
import type { CurrentLive, LiveUser } from '../shared/state/live';
import { getState } from '../shared/state/store';
import { textsNow } from '../shared/words/texts';
import { letKnow, setOwn } from './live';
import { isOnStage } from './room';
import { RoomNews } from './texts';
import { voiceEffects } from './voiceEffects';

/** The pictures of those whose camera is on, by member. */
export const cameras = sharedValues<Stream>();

/** The way to one other member of the room, or to its server. */
interface Link {
  talk: string;
  peer: Peer;
  /** The connection stands: sound gets through. */
  isOpen: boolean;
}

export interface Voices {
  /** From now on, by the room's server or from device to device. */
  begin(byServer: boolean): void;
  /** Lets hear and see whom the room lets speak. */
  follow(live: CurrentLive): void;
  /** Another member's device asks for this member's voice. */
  answer(from: string): void;
  hear(from: string, talk: string, signal: Signal): void;
  /** Connects anew to this member, or to all: they have come back on another device or page. */
  renew(other?: string): void;
  /** While a sound is heard, nobody else is. It has to be said again and again: silence wears off. */
  hush(sound: object, on: boolean): void;
  close(): void;
}

/** So long a way may take to come up, or to come back by itself; on a slow line each try has longer. */
const patience = 6000;
const longest = 30_000;
/** So long the voices wait for a sound that has stopped without a word, as on a line that hangs. */
const wearsOff = 1500;
/** The room's server, among its members. */
const server = '0';

/**
 * Sound and picture of a room. Whoever misses a voice asks for it, and its speaker opens the way; of two
 * who speak, the one with the smaller id asks. With a server each speaker opens a single way, to there,
 * and whoever asks hears them from there. `onLost`: a way that stood has broken off.
 */
export function openVoices(me: string, subject: string, onLost: () => void): Voices {
  const links = new Map<string, Link>();
  /** When each way was last asked for or disturbed, in milliseconds, and how often in vain since it stood. */
  const tries = new Map<string, { at: number; vain: number }>();
  let live: CurrentLive | null = null;
  /** Those in the room whom all may hear. */
  let speakers: ReadonlySet<string> = new Set();
  /** null: not known yet. */
  let hasServer: boolean | null = null;
  /** The member themselves, while they are on stage. */
  let speaker: LiveUser | undefined;
  let wantsVoice: boolean | null = null;
  let side: 'front' | 'back' | null = null;
  let voiceUser = 0;
  let changed: Capture | null = null;
  /** What is heard in their stead, and until when at least. */
  const sounds = new Map<object, number>();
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
      sendToAll(kind, capture);
      cameras.set(me, capture?.stream);
    },
    onClosedTo: (kind) => setOwn(kind === 'audio' ? { muted: true } : { cameraStatus: false }),
  });

  /** With the effect that the member has chosen. */
  function sendVoice(): void {
    const voice = own.now.audio;
    const effect = voiceEffects.find(({ id }) => id === voiceUser)?.effect;
    changed?.stop();
    changed = voice && effect ? changeVoice(voice.stream, effect) : null;
    sendToAll('audio', changed ?? voice);
  }

  function sendToAll(kind: 'audio' | 'video', capture: Capture | null): void {
    for (const [other, { peer }] of links) if (isSentTo(other)) peer.send(kind, capture);
  }

  function link(other: string, talk: string, opens: boolean): void {
    cut(other);
    const peer = openPeer({
      opens,
      servers: iceServers(),
      onSignal: (signal) => letKnow('signal', { idElseUser: other, talk, signal }),
      onWay: (isOpen) => {
        const now = links.get(other);
        if (now?.peer !== peer) return;
        if (now.isOpen && !isOpen) onLost();
        now.isOpen = isOpen;
        tried(other, isOpen ? 0 : undefined);
        if (!isOpen && !isMissed(other)) cut(other);
      },
      onStream: (stream) => cameras.set(other, stream),
    });
    links.set(other, { talk, peer, isOpen: false });
    tried(other);
    if (isSentTo(other)) {
      peer.send('audio', changed ?? own.now.audio);
      peer.send('video', own.now.video);
    }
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
      clipHeard.get() ||
      !speaks(other) ||
      live?.mutedUsers.includes(other) ||
      allBlockedAndBlockerUsers.includes(other);
    links.get(other)?.peer.setVolume(isQuiet ? 0 : volume / 100);
  }

  function followSounds(): void {
    const isHeard = [...sounds.values()].some((until) => until > Date.now());
    if (isHeard === isHushed) return;
    isHushed = isHeard;
    [...links.keys()].forEach(tune);
  }

  const speaks = (idUser: string) => live?.userHostRoom === idUser || speakers.has(idUser);
  const isSentTo = (other: string) => !hasServer || other === server;
  /** It is for this device to see that there is a way. */
  const isMissed = (other: string) =>
    other === server
      ? !!speaker
      : speaks(other) && (hasServer || !speaker || Number(me) < Number(other));

  const vainly = (other: string) => tries.get(other)?.vain ?? 0;
  function tried(other: string, vain = vainly(other)): void {
    tries.set(other, { at: Date.now(), vain });
  }

  /** Asks for each way that is missing, or dead for too long. */
  function reach(): void {
    if (!live || hasServer === null || !isConnected()) return;
    for (const other of hasServer ? [server, ...speakers] : speakers) {
      if (other === me || !isMissed(other) || links.get(other)?.isOpen) continue;
      const wait = Math.min(patience * Math.max(1, vainly(other)), longest);
      // A clock that is set back meanwhile holds up nobody.
      if (Math.abs(Date.now() - (tries.get(other)?.at ?? 0)) <= wait) continue;
      tried(other, vainly(other) + 1);
      if (other === server) link(server, randomId(4), true);
      else letKnow('listen', { idElseUser: other });
    }
  }

  async function measure(): Promise<void> {
    // Phones measure only what really gets to somebody.
    const sent = [...links].find(([other, { isOpen }]) => isOpen && isSentTo(other));
    const peer = sent?.[1].peer ?? meter;
    const level = wantsVoice ? await peer.level().catch(() => 0) : 0;
    if (level > 0.01 === isSpeaking) return;
    if (letKnow('userSpeakStatus', { isSpeakingUser: !isSpeaking })) isSpeaking = !isSpeaking;
  }

  /** Of what the member tries out for themselves, the room hears nothing, and they only that. */
  function followOwn(): void {
    const hasVoice = speaker ? !speaker.muted && !clipHeard.get() : null;
    if (hasVoice !== wantsVoice) void own.setMicrophone((wantsVoice = hasVoice));
    [...links.keys()].forEach(tune);
  }

  setLoudspeaker(true);
  const unwatch = clipHeard.watch(followOwn);
  const beat = setInterval(() => {
    reach();
    followSounds();
    void measure();
  }, 500);

  return {
    begin(byServer) {
      hasServer = byServer;
      reach();
    },

    follow(next) {
      const { dataUsers, userHostRoom } = next;
      if (dataUsers !== live?.dataUsers || userHostRoom !== live.userHostRoom) {
        const isHere = new Set(dataUsers.map(({ idUser }) => idUser));
        // Whoever has left, or was sent out, hears nothing more, whatever their device does.
        live?.dataUsers.forEach(({ idUser }) => isHere.has(idUser) || cut(idUser));
        const onStage = dataUsers.filter((user) => isOnStage(next, user));
        speakers = new Set(onStage.map(({ idUser }) => idUser));
        speaker = onStage.find(({ idUser }) => idUser === me);
      }
      live = next;
      for (const other of links.keys()) {
        if (!isMissed(other) && !speaks(other) && !(speaker && !hasServer)) cut(other);
      }
      followOwn();
      if (live.voiceUser !== voiceUser) {
        voiceUser = live.voiceUser;
        sendVoice();
      }
      const nextSide = speaker?.cameraStatus ? (live.cameraSide ? 'front' : 'back') : null;
      if (nextSide !== side) void own.setCamera((side = nextSide));
      reach();
    },

    answer(from) {
      if (speaker && !hasServer) link(from, randomId(4), true);
    },

    hear(from, talk, signal) {
      if (links.get(from)?.talk !== talk) {
        // The rest of an old one, or from somebody who has nothing to say: phones endure only so many ways.
        const isOffer = 'description' in signal && signal.description.type === 'offer';
        if (!isOffer || !speaks(from)) return;
        link(from, talk, false);
      }
      links.get(from)!.peer.hear(signal);
    },

    renew(other) {
      for (const each of other === undefined ? [...links.keys()] : [other]) {
        cut(each);
        tries.delete(each);
      }
      reach();
    },

    hush(sound, on) {
      if (on) sounds.set(sound, Date.now() + wearsOff);
      else sounds.delete(sound);
      followSounds();
    },

    close() {
      clearInterval(beat);
      unwatch();
      [...links.keys()].forEach(cut);
      meter.close();
      changed?.stop();
      own.close();
      cameras.clear();
      setLoudspeaker(null);
    },
  };
}
