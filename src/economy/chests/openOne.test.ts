import assert from 'node:assert/strict';
import { afterEach, test } from 'node:test';
import { begunBy } from './held';
import { openOne } from './openOne';

type Trouble = 'cut' | 'lost' | null;

// The service is told on which system the app runs.
Object.defineProperty(globalThis, 'navigator', { configurable: true, value: { userAgent: '' } });
const platformFetch = globalThis.fetch;
afterEach(() => {
  globalThis.fetch = platformFetch;
});

/** A service that no longer counts a chest once it is chosen. It may remember what it did by which key. */
function serviceWith(troubles: Trouble[], keepsKeys: boolean) {
  const chests = { held: 2, chosen: 0, opened: 0 };
  const done = new Map<string | null, object>();
  function answer(path: string): object {
    const [from, to] = path.includes('chestBuy')
      ? (['held', 'chosen'] as const)
      : (['chosen', 'opened'] as const);
    if (!chests[from]) return { statusCode: 2, error: 'Non' };
    chests[from] -= 1;
    chests[to] += 1;
    return { statusCode: 1, rewards: [] };
  }
  globalThis.fetch = async (address, init) => {
    const path = String(address);
    if (path.includes('gigsShow')) return new Response('{"userGigs":"100"}');
    const trouble = troubles.shift();
    if (trouble === 'cut') throw new TypeError('no network');
    const key = new URLSearchParams(String(init?.body)).get('tradeKey');
    const answered = (keepsKeys && done.get(key)) || answer(path);
    if (!('error' in answered)) done.set(key, answered);
    const said = JSON.stringify(answered);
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
  for (const [keepsKeys, troubles] of luck.flatMap(
    (each) =>
      [
        [false, each],
        [true, each],
      ] as const,
  )) {
    const name = `${troubles.join()} ${keepsKeys}`;
    const chests = serviceWith([...troubles], keepsKeys);
    const held = () => Math.max(chests.held, Number(begunBy(1) !== undefined));
    const outcomes: string[] = [];
    for (let press = 0; press < 6 && held(); press += 1) {
      outcomes.push((await openOne(1, held())).outcome);
    }
    assert.deepEqual(chests, { held: 0, chosen: 0, opened: 2 }, name);
    assert.equal(held(), 0, name);
    if (!keepsKeys) continue;
    // What was in each is shown, however late.
    const shown = outcomes.filter((outcome) => outcome !== 'failed');
    assert.deepEqual(shown, ['done', 'done'], name);
  }
});
