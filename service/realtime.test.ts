import assert from 'node:assert/strict';
import { once } from 'node:events';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { after, before, test } from 'node:test';
import type { Socket } from 'socket.io-client';
import { io } from 'socket.io-client';
import type { LiveEvent } from './feature';
import type { Realtime } from './realtime';
import { openRealtime } from './realtime';
import { relayData } from './relays';
import { sampleWorld } from './world/sample';

const server = createServer();
const heard: Pick<LiveEvent, 'event' | 'from' | 'payload'>[] = [];
const note = ({ event, from, payload }: LiveEvent) => void heard.push({ event, from, payload });
let realtime: Realtime;
let open: (auth?: object) => Promise<Socket>;
let camille: { idUserSession: string; token: string };
let hugo: typeof camille;

before(async () => {
  const world = sampleWorld();
  const signIn = (name: string) => {
    const { id } = world.memberNamed(name)!;
    world.sessions.set(`token of ${name}`, id);
    return { idUserSession: String(id), token: `token of ${name}` };
  };
  [camille, hugo] = [signIn('camille'), signIn('hugo')];
  const features = {
    faulty: { events: { say: () => assert.fail('as it should, once in this test') } },
    listening: { events: { say: note, onConnectedSocket: note, disconnect: note } },
    passing: { events: { say: relayData } },
  };
  realtime = openRealtime(server, features, () => world);
  await once(server.listen(0, '127.0.0.1'), 'listening');
  const url = `http://127.0.0.1:${(server.address() as AddressInfo).port}`;
  open = async (auth = {}) => {
    const socket = io(url, { transports: ['websocket'], forceNew: true, auth });
    await once(socket as never, 'connect');
    return socket;
  };
});
after(() => {
  realtime.clear();
  return realtime.close();
});

test('the token says who speaks; an event under another name goes no further', async (context) => {
  context.mock.method(console, 'error', () => {});
  const [one, other] = await Promise.all([open(camille), open(hugo)]);
  const said = once(other as never, 'say');
  one.emit('say', { data: { idUser: hugo.idUserSession, text: 'forged' } });
  one.emit('say', { data: { idUser: camille.idUserSession, text: 'own' } });

  assert.deepEqual(await said, [{ idUser: camille.idUserSession, text: 'own' }]);
  assert.deepEqual(
    heard.splice(0).map(({ from }) => from),
    [Number(camille.idUserSession), Number(camille.idUserSession)],
  );
});

test('features hear who comes and who goes, and from which screen', async () => {
  const said = { idUser: camille.idUserSession, page: 'TicTacToe' };
  const from = Number(camille.idUserSession);
  for (const [auth, expected] of [
    [camille, from],
    [{}, from],
    [{ ...camille, token: hugo.token }, undefined],
  ] as const) {
    const socket = await open(auth);
    socket.emit('onConnectedSocket', said);
    socket.close();
    while (heard.at(-1)?.event !== 'disconnect') await new Promise(setImmediate);
    assert.deepEqual(heard.splice(0), [
      { event: 'onConnectedSocket', from: expected, payload: said },
      { event: 'disconnect', from: expected, payload: said },
    ]);
  }
});
