/** As much as is needed here of a WebRTC peer that runs without a browser. */
interface Heard<Told> {
  subscribe: (act: (told: Told) => void) => void;
}
interface Track {
  kind: string;
  ssrc?: number;
}
interface Transceiver {
  setDirection(direction: 'sendrecv'): void;
  onTrack: Heard<Track>;
  sender: { replaceTrack(track: Track): Promise<void> };
  receiver: { sendRtcpPLI(ssrc: number): Promise<void> };
}
interface Peer {
  onIceCandidate: Heard<{ toJSON(): object } | undefined>;
  onRemoteTransceiverAdded: Heard<Transceiver>;
  addIceCandidate(candidate: unknown): Promise<void>;
  setRemoteDescription(description: unknown): Promise<void>;
  createAnswer(): Promise<{ sdp: string }>;
  setLocalDescription(description: object): Promise<unknown>;
  close(): Promise<void>;
}
type NewPeer = new (how: { iceServers: [] }) => Peer;

/** Nothing else needs it, so it isn't installed with the rest: `npm install --no-save werift@0.24`. */
const library = 'werift';

/** null where there is none. */
export async function openEcho(say: (message: object) => void): Promise<Echo | null> {
  const found = (await import(library).catch(() => null)) as { RTCPeerConnection: NewPeer } | null;
  return found && new Echo(new found.RTCPeerConnection({ iceServers: [] }), say);
}

/** The other end of a call for who tries the app alone: it says and shows what it hears and sees. */
export class Echo {
  #refreshing: ReturnType<typeof setInterval> | undefined;

  constructor(
    private readonly peer: Peer,
    private readonly say: (message: object) => void,
  ) {
    peer.onIceCandidate.subscribe((candidate) => {
      if (candidate) say({ type: 'eventCandidate', value: candidate.toJSON() });
    });
    peer.onRemoteTransceiverAdded.subscribe((transceiver) => {
      transceiver.setDirection('sendrecv');
      transceiver.onTrack.subscribe((track) => this.#giveBack(track, transceiver));
    });
  }

  async hear({ type, value }: Record<string, unknown>): Promise<void> {
    if (type === 'eventCandidate') await this.peer.addIceCandidate(value);
    if (type !== 'offerDescription') return;
    await this.peer.setRemoteDescription(value);
    const answer = await this.peer.createAnswer();
    await this.peer.setLocalDescription(answer);
    this.say({ type: 'answerDescription', value: { type: 'answer', sdp: answer.sdp } });
  }

  #giveBack(track: Track, { sender, receiver }: Transceiver): void {
    void sender.replaceTrack(track);
    if (track.kind !== 'video') return;
    clearInterval(this.#refreshing);
    // Whole pictures now and then, for who begins to look.
    this.#refreshing = setInterval(() => {
      if (track.ssrc) void receiver.sendRtcpPLI(track.ssrc);
    }, 2000);
  }

  close(): void {
    clearInterval(this.#refreshing);
    void this.peer.close();
  }
}
