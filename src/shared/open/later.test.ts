import assert from 'node:assert/strict';
import { mock, test } from 'node:test';
import { awaitCode } from './later';

const passes = () => new Promise((resolve) => setImmediate(resolve));

test('lost code is asked for once in a while until it is there, or nobody waits any more', async () => {
  mock.timers.enable({ apis: ['setTimeout'] });
  globalThis.fetch = async () => Promise.reject(new TypeError('no network'));
  const Body = () => null;
  let asked = 0;
  const load = async () => {
    asked += 1;
    if (asked < 3) throw new Error('lost');
    return { default: Body };
  };
  const got: unknown[] = [];
  const wait = () =>
    awaitCode(
      load,
      (code) => got.push(code),
      () => 'again',
    );
  const passed = async (time: number) => {
    await passes();
    mock.timers.tick(time);
    await passes();
  };

  wait()();
  await passed(60_000);
  assert.equal(asked, 1);
  const leave = wait();
  await passed(1000);
  assert.equal(asked, 2);
  await passed(60_000);
  assert.deepEqual([asked, got], [3, [Body]]);
  leave();
  mock.timers.reset();
});
