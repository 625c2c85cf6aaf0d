import assert from 'node:assert/strict';
import { afterEach, test } from 'node:test';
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
