import assert from 'node:assert/strict';
import { afterEach, test } from 'node:test';
import { endSession } from '../net/session';
import { newsMissed } from '../state/signals';
import { untilTold } from './untilTold';

const platformFetch = globalThis.fetch;
afterEach(() => {
  globalThis.fetch = platformFetch;
});

test('what finds no line is told on the next one, once, and never for another member', async ({
  mock,
}) => {
  mock.timers.enable({ apis: ['setTimeout'] });
  const later = async () => {
    for (let seconds = 0; seconds < 60; seconds += 1) {
      mock.timers.tick(1000);
      await new Promise(setImmediate);
    }
  };
  let isOnline = false;
  const told: string[] = [];
  globalThis.fetch = async (address) => {
    if (!isOnline) throw new TypeError('no network');
    told.push(String(address).replace(/.*\//, ''));
    return new Response('{"statusCode":1}');
  };

  const seen = untilTold({ path: '/seen' });
  await later();
  isOnline = true;
  for (const _ of ['back', 'back again']) {
    newsMissed.send();
    await later();
  }
  assert.equal((await seen).outcome, 'done');

  isOnline = false;
  void untilTold({ path: '/of-the-last-member' });
  await later();
  endSession();
  isOnline = true;
  newsMissed.send();
  await later();
  assert.deepEqual(told, ['seen']);
});
