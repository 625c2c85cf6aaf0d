import assert from 'node:assert/strict';
import { afterEach, test } from 'node:test';
import { isBegun } from './held';
import { openOne } from './openOne';

type Trouble = 'cut' | 'lost' | null;

// The service is told on which system the app runs.
Object.defineProperty(globalThis, 'navigator', { configurable: true, value: { userAgent: '' } });
const platformFetch = globalThis.fetch;
afterEach(() => {
  globalThis.fetch = platformFetch;
});

/** A service that no longer counts a chest once it is chosen, and keeps no keys. */
function serviceWith(troubles: Trouble[]) {
  const chests = { held: 2, chosen: 0, opened: 0 };
  function answer(path: string): object {
    const [from, to] = path.includes('chestBuy')
      ? (['held', 'chosen'] as const)
      : (['chosen', 'opened'] as const);
    if (!chests[from]) return { statusCode: 2, error: 'Non' };
    chests[from] -= 1;
    chests[to] += 1;
    return { statusCode: 1, rewards: [] };
  }
  globalThis.fetch = async (address) => {
    const path = String(address);
    if (path.includes('gigsShow')) return new Response('{"userGigs":"100"}');
    const trouble = troubles.shift();
    if (trouble === 'cut') throw new TypeError('no network');
    const said = JSON.stringify(answer(path));
    if (trouble === 'lost') throw new TypeError('the answer is lost');
    return new Response(said);
  };
  return chests;
}

test('every chest is opened, and once, whatever befalls a request', async () => {
  const luck: Trouble[][] = [[], ['cut', 'cut'], ['lost', 'cut'], ['lost', 'lost']];
  for (const trouble of ['cut', 'lost'] as const) {
    for (let place = 0; place < 4; place += 1) luck.push([...Array(place).fill(null), trouble]);
  }
  for (const troubles of luck) {
    const name = troubles.join();
    const chests = serviceWith([...troubles]);
    const held = () => Math.max(chests.held, Number(isBegun(1)));
    for (let press = 0; press < 6 && held(); press += 1) await openOne(1, held());
    assert.deepEqual(chests, { held: 0, chosen: 0, opened: 2 }, name);
    assert.equal(held(), 0, name);
  }
});
