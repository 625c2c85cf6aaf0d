import type { Device } from './device';

type Tell = (...said: unknown[]) => void;
type Kind = 'audio' | 'video';

interface Connection {
  lines: { id: string; kind: Kind; isTold?: boolean }[];
  local?: string;
  remote?: string;
  isUp?: boolean;
}

const parameters = {
  transactionId: '',
  encodings: [],
  codecs: [],
  headerExtensions: [],
  rtcp: { cname: '', reducedSize: true },
};
const pause = (time: number) => new Promise((resolve) => setTimeout(resolve, time));

/** WebRTC, with somebody at the other end of each line. On Android some calls end the whole app. */
export function talking(device: Device): object {
  const connections = new Map<number, Connection>();
  let numbered = 0;

  const track = (id: string, kind: Kind, remote: boolean) => ({
    ...{ id, kind, remote, enabled: true, readyState: 'live', settings: {} },
  });
  const transceiver = (pc: number, { id, kind }: Connection['lines'][number], place: number) => {
    const end = { id, peerConnectionId: pc, rtpParameters: parameters };
    return {
      transceiverOrder: place,
      transceiver: {
        ...{
          id,
          peerConnectionId: pc,
          mid: String(place),
          direction: 'sendrecv',
          isStopped: false,
        },
        sender: end,
        receiver: { ...end, track: { ...track(`${id} theirs`, kind, true), peerConnectionId: pc } },
      },
    };
  };
  const agreed = ({ lines, local, remote }: Connection) =>
    lines.map(({ id }, place) => ({
      ...{ transceiverId: id, mid: String(place), isStopped: false },
      currentDirection: local && remote ? 'sendrecv' : undefined,
      senderRtpParameters: parameters,
      receiverRtpParameters: parameters,
    }));

  /** After a moment, if the connection is still there. */
  async function within<Said>(pc: number, act: (connection: Connection) => Said): Promise<Said> {
    await pause(20);
    const connection = connections.get(pc);
    if (!connection) throw new Error('PeerConnection not found');
    return act(connection);
  }
  function mustStand(pc: number, what: string) {
    if (!connections.has(pc)) device.fail(`${what} on a closed connection ends the app on Android`);
  }
  function connect(pc: number, connection: Connection) {
    if (!connection.local || !connection.remote || connection.isUp) return;
    connection.isUp = true;
    setTimeout(() => {
      if (connections.has(pc)) {
        device.emit('peerConnectionStateChanged', { pcId: pc, connectionState: 'connected' });
      }
    }, 20);
  }

  return {
    addListener() {},
    removeListeners() {},
    requestPermission: async () => true,
    getUserMedia(wanted: Partial<Record<Kind, unknown>>, done: Tell) {
      const kinds = (['audio', 'video'] as const).filter((kind) => wanted[kind]);
      const id = `own ${(numbered += 1)}`;
      done(
        id,
        kinds.map((kind) => track(`${id} ${kind}`, kind, false)),
      );
    },
    mediaStreamCreate() {},
    mediaStreamRelease() {},
    mediaStreamAddTrack() {},
    mediaStreamRemoveTrack() {},
    mediaStreamTrackRelease() {},
    mediaStreamTrackSetEnabled() {},
    mediaStreamTrackSetVolume() {},
    peerConnectionInit: (_: object, pc: number) => Boolean(connections.set(pc, { lines: [] })),
    peerConnectionAddTransceiver(pc: number, { type }: { type: Kind }) {
      const { lines } = connections.get(pc)!;
      const line = { id: `line ${(numbered += 1)}`, kind: type };
      return transceiver(pc, line, lines.push(line) - 1);
    },
    peerConnectionCreateOffer(pc: number) {
      mustStand(pc, 'An offer');
      return within(pc, (connection) => ({
        sdpInfo: { type: 'offer', sdp: 'v=0' },
        transceiversInfo: agreed(connection),
      }));
    },
    peerConnectionCreateAnswer: (pc: number) =>
      within(pc, (connection) => ({
        sdpInfo: { type: 'answer', sdp: 'v=0' },
        transceiversInfo: agreed(connection),
      })),
    peerConnectionSetLocalDescription: (pc: number, sdpInfo: { type: string }) =>
      within(pc, (connection) => {
        connection.local = sdpInfo.type;
        const signalingState = sdpInfo.type === 'offer' ? 'have-local-offer' : 'stable';
        device.emit('peerConnectionSignalingStateChanged', { pcId: pc, signalingState });
        const candidate = { candidate: 'candidate:1', sdpMid: '0', sdpMLineIndex: 0 };
        device.emit('peerConnectionGotICECandidate', { pcId: pc, sdp: sdpInfo, candidate });
        connect(pc, connection);
        return { sdpInfo, transceiversInfo: agreed(connection) };
      }),
    peerConnectionSetRemoteDescription(pc: number, sdpInfo: { type: string }) {
      mustStand(pc, 'An answer');
      return within(pc, (connection) => {
        connection.remote = sdpInfo.type;
        const { lines } = connection;
        const isNew = lines.length === 0;
        if (isNew) {
          for (const kind of ['audio', 'video'] as const) {
            lines.push({ id: `line ${(numbered += 1)}`, kind });
          }
        }
        lines.forEach((line, place) => {
          if (line.isTold) return;
          line.isTold = true;
          const direction = {
            mid: String(place),
            direction: 'sendrecv',
            currentDirection: 'sendrecv',
          };
          const told = { pcId: pc, streams: [], receiver: { id: line.id }, transceiver: direction };
          device.emit('peerConnectionOnTrack', told);
        });
        connect(pc, connection);
        const newTransceivers = isNew
          ? lines.map((line, place) => transceiver(pc, line, place))
          : [];
        return { sdpInfo, newTransceivers, transceiversInfo: agreed(connection) };
      });
    },
    peerConnectionAddICECandidate: (pc: number) =>
      within(pc, () => ({ type: 'offer', sdp: 'v=0' })),
    peerConnectionGetStats: async () => '[]',
    peerConnectionClose(pc: number) {
      const closed = { pcId: pc, signalingState: 'closed' };
      setTimeout(() => device.emit('peerConnectionSignalingStateChanged', closed));
    },
    peerConnectionDispose(pc: number) {
      mustStand(pc, 'A second end');
      connections.delete(pc);
    },
    senderReplaceTrack: (pc: number) => within(pc, () => true),
    transceiverSetDirection: (pc: number) => within(pc, () => true),
  };
}
