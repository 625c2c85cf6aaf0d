import assert from 'node:assert/strict';
import { after, before, beforeEach, test } from 'node:test';
import type { LiveEvent } from './feature';
import { features } from './features/table';
import { Phone } from './phone';
import { relayData } from './relays';
import type { Service } from './server';
import { startService } from './server';

let service: Service;
let camille: Phone;
let hugo: Phone;
let heard: Pick<LiveEvent, 'event' | 'from' | 'payload'>[] = [];
const note = ({ event, from, payload }: LiveEvent) => void heard.push({ event, from, payload });

before(async () => {
  service = await startService({
    features: {
      ...features,
      faulty: { events: { say: () => assert.fail('as it should, in this test') } },
      listening: { events: { say: note, onConnectedSocket: note, disconnect: note } },
      passing: { events: { say: relayData } },
    },
  });
  [camille, hugo] = [await Phone.of('camille', service), await Phone.of('hugo', service)];
});
after(() => service.close());
beforeEach(() => (heard = []));

test('all features hear an event; one under another name goes no further', async (context) => {
  context.mock.method(console, 'error', () => {});
  camille.line.emit('say', { data: { idUser: hugo.id, text: 'forged' } });
  camille.line.emit('say', { data: { idUser: camille.id, text: 'own' } });

  assert.deepEqual(await hugo.hear('say'), { idUser: camille.id, text: 'own' });
  assert.deepEqual(
    heard.map(({ from }) => from),
    [camille.id, camille.id],
  );
});

test('whose app has died is in no conversation any more, unless another line says so', async () => {
  const name = `${camille.id}-${hugo.id}.isConvEnabled`;
  const lines = [];
  for (let count = 0; count < 2; count += 1) {
    await camille.connect();
    lines.push(camille.line);
    camille.line.emit('convEnabled', { id: name, status: true });
    assert.equal(await hugo.hear(name), true);
  }
  lines[0]!.close();
  while (heard.length < 1) await new Promise(setImmediate);
  assert.equal(hugo.heard.length, 0);
  lines[1]!.close();
  assert.equal(await hugo.hear(name), false);
});

test('features hear who comes and who goes, and from which screen', async () => {
  const payload = { idUser: camille.id, page: 'TicTacToe' };
  const { idUserSession } = camille.session;
  for (const [auth, from] of [
    [camille.session, camille.id],
    [{}, undefined],
    [{ idUserSession, token: hugo.session.token }, undefined],
  ] as const) {
    heard = [];
    await camille.connect(auth);
    camille.line.emit('onConnectedSocket', payload);
    camille.line.close();
    while (heard.length < 2) await new Promise(setImmediate);
    assert.deepEqual(heard, [
      { event: 'onConnectedSocket', from, payload },
      { event: 'disconnect', from, payload },
    ]);
  }
});
