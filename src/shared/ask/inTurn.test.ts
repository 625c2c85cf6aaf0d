import assert from 'node:assert/strict';
import { afterEach, test } from 'node:test';
import { endSession } from '../net/session';
import { inTurn } from './inTurn';

const platformFetch = globalThis.fetch;
afterEach(() => {
  globalThis.fetch = platformFetch;
});

test('frantic presses end as the service has it, also when some of them fail', async () => {
  for (const troubles of ['   ', 'x  ', '  x', 'xx ', ' xx', 'xxx', 'x x']) {
    const seen = { stands: 0, shown: 0 };
    const left = [...troubles];
    globalThis.fetch = async (_, form) => {
      if (left.shift() === 'x') throw new TypeError('no network');
      seen.stands = Number(String(form?.body).split('=')[1]);
      return new Response('{"statusCode":1}');
    };
    const press = async (value: number) => {
      const before = seen.shown;
      const request = inTurn('setting', {
        path: '/set',
        fields: { value },
        now: () => (seen.shown = value),
        undo: () => (seen.shown = before),
      });
      request.now?.();
      const reply = await request.post!();
      if (reply.outcome === 'done') request.onDone?.(reply.data);
      else request.undo?.();
    };
    await Promise.all([press(1), press(2), press(3)]);
    assert.equal(seen.shown, seen.stands, troubles);
  }
});

test('what still waits for its turn goes out in nobody else’s name', async (t) => {
  t.mock.timers.enable({ apis: ['setTimeout'] });
  const sent: string[] = [];
  globalThis.fetch = (_, form) => {
    sent.push(String(form?.body));
    return new Promise(() => {});
  };
  for (const signsOut of [false, true]) {
    for (const words of ['one', 'two']) {
      void inTurn('chat', { path: '/say', fields: { words }, timeout: 60_000 }).post!();
    }
    if (signsOut) endSession();
    t.mock.timers.tick(15_000);
    await new Promise(setImmediate);
    assert.deepEqual(sent.splice(0), signsOut ? ['words=one'] : ['words=one', 'words=two']);
    endSession();
  }
});
