import assert from 'node:assert/strict';
import { mock, test } from 'node:test';

test('a browser counts the sleep of a page that nobody sees, and no clock that is set', async () => {
  let [day, page] = [1e12, 0];
  mock.method(Date, 'now', () => day);
  mock.method(performance, 'now', () => page);
  let change = () => {};
  const document = {
    visibilityState: 'visible',
    addEventListener: (_: string, listener: () => void) => (change = listener),
  };
  Object.assign(globalThis, { document });
  const { uptime } = await import('./uptime');

  const show = (visibilityState: string) => {
    document.visibilityState = visibilityState;
    change();
  };
  const cases: [why: string, happens: () => void, seconds: number][] = [
    ['it passes', () => ((day += 5000), (page += 5000)), 5],
    ['the clock is put forward', () => (day += 60_000), 0],
    ['and back', () => (day -= 90_000), 0],
    ['a hidden page goes on', () => (show('hidden'), (day += 5000), (page += 5000)), 5],
    ['its device sleeps', () => (day += 60_000), 60],
    ['and is woken by whoever comes back', () => ((day += 60_000), show('visible')), 60],
    ['it sleeps again, or is set, in sight', () => (day += 60_000), 0],
  ];
  for (const [why, happens, seconds] of cases) {
    const before = uptime();
    happens();
    assert.equal(uptime() - before, seconds * 1000, why);
  }
});
