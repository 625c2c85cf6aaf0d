import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { IceServer, Signal } from './peer.types';
import type { WebRTC } from './peering';
import { peerWith } from './peering';

const offer = { description: { type: 'offer', sdp: '' } } as const;

/** A connection as Android's engine has it: it answers when told to, and whoever asks it once it is closed ends the app. */
function androidEngine() {
  const engine = { isClosed: false, endedBy: [] as string[], answer: () => {} };
  const asked = (what: string) => {
    if (engine.isClosed) engine.endedBy.push(what);
    return new Promise<object>((resolve) => (engine.answer = () => resolve({})));
  };
  class RTCPeerConnection {
    signalingState = 'have-local-offer';
    createOffer = () => asked('createOffer');
    setRemoteDescription = () => asked('setRemoteDescription');
    setLocalDescription = async () => {};
    addTransceiver() {}
    getTransceivers = () => [];
    close() {
      engine.isClosed = true;
    }
  }
  return { engine, webRTC: { RTCPeerConnection } as unknown as WebRTC };
}

const open = (webRTC: WebRTC, opens: boolean, signals: Signal[] = [], servers: IceServer[] = []) =>
  peerWith(webRTC, {
    opens,
    insists: true,
    servers,
    onSignal: (signal) => signals.push(signal),
    onWay() {},
    onStream() {},
  });

test('once a call is hung up, nothing that still waits reaches its connection', async (t) => {
  t.mock.timers.enable({ apis: ['setTimeout'] });
  const steps = () => new Promise(setImmediate);

  // While an offer is taken in, another waits behind it.
  const taking = androidEngine();
  const peer = open(taking.webRTC, false);
  peer.hear(offer);
  await steps();
  peer.hear(offer);
  peer.reconnect();
  peer.close();
  taking.engine.answer();
  await steps();

  // An offer that nobody has answered is made again after a second.
  const insisting = androidEngine();
  const signals: Signal[] = [];
  const caller = open(insisting.webRTC, true, signals);
  await steps();
  insisting.engine.answer();
  await steps();
  assert.equal(signals.length, 1);
  caller.close();
  t.mock.timers.tick(1000);
  await steps();

  // Hung up before it began.
  const early = androidEngine();
  open(early.webRTC, true).close();
  await steps();

  assert.deepEqual(
    [taking, insisting, early].flatMap(({ engine }) => engine.endedBy),
    [],
  );
});

test('a server that the device can’t read stops no call, and the others serve', () => {
  const tried: unknown[] = [];
  class RTCPeerConnection {
    constructor({ iceServers = [] }: RTCConfiguration) {
      if (iceServers.some(({ urls }) => urls === 'turn:')) throw new SyntaxError();
      tried.push(iceServers.map(({ urls }) => urls));
    }
    close() {}
  }
  const servers = ['stun:a.example', 'turn:', 'turn:b.example'].map((urls) => ({ urls }));
  open({ RTCPeerConnection } as unknown as WebRTC, false, [], servers);
  assert.deepEqual(tried.at(-1), ['stun:a.example', 'turn:b.example']);
});
