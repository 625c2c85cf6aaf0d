import assert from 'node:assert/strict';
import { test } from 'node:test';
import { inSafe } from './lostKey';

/** A phone whose safes each have a key, as long as it isn't lost. */
function phone() {
  const kept = new Map<string | null, string>();
  const lost = new Set<string | null>();
  let current: string | null = null;
  let busy = 0;
  const open = (safe: string | null) => {
    if (lost.has(safe) || busy-- > 0) throw new Error('Keystore operation failed');
  };
  const safes = {
    current: async () => current,
    async replace(safe: string | null) {
      kept.delete(safe);
      current = `after ${safe}`;
    },
  };
  return {
    lose: () => lost.add(current),
    beBusy: () => (busy = 1),
    read: () =>
      inSafe(safes, async (safe) => {
        // Where nothing lies no key is asked for.
        if (kept.has(safe)) open(safe);
        return kept.get(safe) ?? null;
      }),
    write: (text: string) =>
      inSafe(safes, async (safe) => {
        open(safe);
        kept.set(safe, text);
      }),
  };
}

test('a safe without its key is given up for one that keeps what comes next', async (t) => {
  t.mock.method(globalThis, 'setTimeout', (go: () => void) => setImmediate(go));
  const { read, write, lose, beBusy } = phone();
  await write('first');
  beBusy();
  assert.equal(await read(), 'first');

  lose();
  assert.deepEqual(await Promise.all([read(), read()]), [null, null]);
  await write('second');
  assert.equal(await read(), 'second');

  // Also where it is noticed only by who signs in.
  lose();
  await write('third');
  assert.equal(await read(), 'third');
});
