import type {
  Candidate,
  Capture,
  Description,
  IceServer,
  NoCapture,
  Peer,
  PeerOptions,
} from './peer.types';

/** What browsers and phones have in common. */
export type WebRTC = Pick<typeof globalThis, 'MediaStream' | 'RTCPeerConnection'> & {
  mediaDevices: Pick<MediaDevices, 'getUserMedia'> | undefined;
};

const kinds = ['audio', 'video'] as const;

/**
 * Both directions of voice and picture are agreed upon once, at the start. A camera that is turned
 * on later is only put into its place.
 */
export function peerWith(webRTC: WebRTC, options: PeerOptions): Omit<Peer, 'setVolume'> {
  const { opens, onSignal, onWay, onStream } = options;
  const connection = connectionBy(webRTC, options.servers);
  let theirs: MediaStream | undefined;
  const own: Partial<Record<string, MediaStreamTrack | null>> = {};
  const early: Candidate[] = [];
  let turn = Promise.resolve();
  let isOver = false;

  connection.onicecandidate = ({ candidate }) => {
    if (!candidate) return;
    const { candidate: line, sdpMid, sdpMLineIndex } = candidate;
    onSignal({ candidate: { candidate: line, sdpMid, sdpMLineIndex } });
  };
  connection.ontrack = ({ track }) => {
    theirs ??= new webRTC.MediaStream();
    theirs.addTrack(track);
    onStream(theirs);
  };
  connection.onconnectionstatechange = () => {
    const { connectionState } = connection;
    if (connectionState === 'connected') onWay(true);
    if (connectionState === 'disconnected' || connectionState === 'failed') onWay(false);
  };

  /**
   * One step after the other. One that fails changes nothing: who waits for it gives up in time. None
   * begins once the talk is over: an offer made or taken by a closed connection ends an Android's whole app.
   */
  const next = (act: () => Promise<void>) => {
    turn = turn.then(() => (isOver ? undefined : act())).catch(() => {});
  };

  async function put(): Promise<void> {
    for (const { sender, receiver } of connection.getTransceivers()) {
      const track = own[receiver.track.kind] ?? null;
      if (sender.track !== track) await sender.replaceTrack(track);
    }
  }

  async function say(description: RTCSessionDescriptionInit): Promise<void> {
    await connection.setLocalDescription(description);
    onSignal({ description: description as Description });
  }

  async function offer(how?: RTCOfferOptions, again = options.insists ? 10 : 0): Promise<void> {
    await say(await connection.createOffer(how));
    if (again) setTimeout(insist, 1000, again);
  }

  /** Offers again while the other hasn't answered, or only listens. */
  function insist(times: number): void {
    const directions = connection.getTransceivers().map(({ currentDirection }) => currentDirection);
    // Nobody answers without a line: few offers wait for it.
    if (connection.signalingState === 'have-local-offer') next(() => offer({}, times >> 1));
    else if (directions.includes('sendonly')) next(() => offer({}, times - 1));
  }

  async function take({ type, sdp }: Description): Promise<void> {
    await connection.setRemoteDescription({ type, sdp });
    for (const candidate of early.splice(0)) await connection.addIceCandidate(candidate);
    if (type === 'answer') return;
    for (const transceiver of connection.getTransceivers()) transceiver.direction = 'sendrecv';
    await put();
    await say(await connection.createAnswer());
  }

  if (opens) {
    for (const kind of kinds) connection.addTransceiver(kind, { direction: 'sendrecv' });
    next(() => offer());
  }

  return {
    hear: (signal) =>
      next(async () => {
        if ('description' in signal) await take(signal.description);
        else if (connection.remoteDescription) await connection.addIceCandidate(signal.candidate);
        else early.push(signal.candidate);
      }),
    send(kind, capture) {
      own[kind] = (capture?.stream as MediaStream | undefined)?.getTracks()[0] ?? null;
      next(put);
    },
    async level() {
      let level = 0;
      // Phones give a map without the browser's types.
      (await connection.getStats()).forEach(
        ({ type, audioLevel }: { type: string; audioLevel?: number }) => {
          if (type === 'media-source') level = Math.max(level, audioLevel ?? 0);
        },
      );
      return level;
    },
    reconnect: () => next(() => offer({ iceRestart: true })),
    close() {
      isOver = true;
      connection.onicecandidate = connection.ontrack = connection.onconnectionstatechange = null;
      connection.close();
    },
  };
}

/** For one server that it can't read, a device refuses them all: then it is asked about each. */
function connectionBy(webRTC: WebRTC, servers: IceServer[]): RTCPeerConnection {
  // Phones change the list that they get.
  const by = (some: IceServer[]) =>
    new webRTC.RTCPeerConnection({ iceServers: some.map((server) => ({ ...server })) });
  const isReadable = (server: IceServer) => {
    try {
      by([server]).close();
      return true;
    } catch {
      return false;
    }
  };
  try {
    return by(servers);
  } catch {
    return by(servers.filter(isReadable));
  }
}

/**
 * Opens the microphone or a camera; the member is asked where they haven't been yet. `onLost`: it was
 * unplugged, or the member has taken back their leave.
 */
export async function captureWith(
  { mediaDevices }: Pick<WebRTC, 'mediaDevices'>,
  wanted: MediaStreamConstraints,
  onLost: () => void,
): Promise<Capture | NoCapture> {
  try {
    const stream = await mediaDevices!.getUserMedia(wanted);
    for (const track of stream.getTracks()) track.onended = onLost;
    return { stream, stop: () => stream.getTracks().forEach((track) => track.stop()) };
  } catch (error) {
    const { name } = error as Error;
    return name === 'NotAllowedError' || name === 'SecurityError' ? 'refused' : 'failed';
  }
}
