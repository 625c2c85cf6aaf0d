import assert from 'node:assert/strict';
import { beforeEach, test } from 'node:test';
import { postForm } from '../net/requests';
import { endSession } from '../net/session';
import { list } from '../net/shapes';
import { beginFollows, changeFollow, followOf } from './follows';
import { DataUser } from './records';

beforeEach(() => {
  endSession();
  beginFollows(['7']);
});

/** A list that says how the member stands to 7. */
const load = (isFollowing: number | null) => {
  globalThis.fetch = async () => new Response(JSON.stringify([{ id: 7, isFollowing }]));
  return postForm({ path: '/app/x.php', shape: list(DataUser), bare: true });
};

test('every list that the service sends says how the member stands to somebody', async () => {
  for (const [said, stands] of [
    [0, 0],
    [2, 2],
    [null, 2],
    [1, 1],
  ] as const) {
    await load(said);
    assert.equal(followOf('7'), stands);
  }
  // What others send, or the device has kept, says nothing.
  list(DataUser)([{ id: 7, isFollowing: 0 }]);
  assert.equal(followOf('7'), 1);
});

test('what was asked for before a press, or while it was on its way, is out of date', async () => {
  const before = load(1);
  const end = changeFollow('7', 0);
  await before;
  await load(1);
  assert.equal(followOf('7'), 0);

  const during = load(1);
  end(0);
  await during;
  assert.equal(followOf('7'), 0);
  await load(1);
  assert.equal(followOf('7'), 1);
});

test('of two answers the one that was asked for later counts, whenever they arrive', async () => {
  const answers: ((isFollowing: number) => void)[] = [];
  globalThis.fetch = () =>
    new Promise((resolve) => {
      answers.push((isFollowing) => resolve(Response.json([{ id: 7, isFollowing }])));
    });
  const ask = () => postForm({ path: '/app/x.php', shape: list(DataUser), bare: true });
  const [older, newer] = [ask(), ask()];
  answers[1]!(0);
  await newer;
  answers[0]!(1);
  await older;
  assert.equal(followOf('7'), 0);
});

test('only the last of several presses says how it ends', () => {
  const first = changeFollow('7', 0);
  const last = changeFollow('7', 1);
  first(1);
  last(0);
  first(1);
  assert.equal(followOf('7'), 0);
});
