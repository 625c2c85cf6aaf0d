import assert from 'node:assert/strict';
import { beforeEach, test } from 'node:test';
import { showChange, thisMoment } from '../basics/freshness';
import { postForm } from '../net/requests';
import { endSession } from '../net/session';
import { getState } from '../state/store';
import {
  allBarred,
  barred,
  findBlocked,
  hearBarred,
  isAmong,
  keepApart,
  keepBarred,
} from './barred';

beforeEach(endSession);

const person = (id: string) => ({ id, pseudo: id, name: '', profileImg: '' });
const block = (id: string) => keepBarred('blocked', person(id), true);
const letIn = (id: string) => keepBarred('blocked', person(id), false);
const blocked = () => barred.get().blocked.map(({ id }) => id);

function serve(...usersBlocked: [id_blocked: string, isBlocked?: 0 | 1][]): void {
  const records = usersBlocked.map(([id_blocked, isBlocked = 1]) => ({ id_blocked, isBlocked }));
  const told = { userPrivate: 0, usersBlocked: records, hasBeenBlocked: false };
  globalThis.fetch = async () => Response.json(told);
}

/** Asks for the list, in which the service has 7 alone; the answer arrives when the result is called. */
async function load(): Promise<() => void> {
  serve(['7']);
  const askedAt = thisMoment();
  const reply = await postForm(allBarred);
  assert(reply.outcome === 'done');
  return () => allBarred.onLoaded?.(reply.data, askedAt);
}

const meanwhile: [what: string, happens: () => void, blocked: string[]][] = [
  ['nothing has happened', () => {}, ['7']],
  ['somebody else has been blocked', () => block('8'), ['8', '7']],
  ['one of them has been let in', () => (block('7'), letIn('7')), []],
  ['a block is under way', () => void showChange(() => block('8')), ['8', '7']],
  [
    'their profile says otherwise',
    () => hearBarred('blocked', person('7'), false, thisMoment()),
    [],
  ],
];
for (const [what, happens, expected] of meanwhile) {
  test(`the list counts for all whom it can know of, though ${what} since it was asked for`, async () => {
    const arrive = await load();
    happens();
    arrive();
    assert.deepEqual(blocked(), expected);
  });
}

test('what was asked for during a block doesn’t know of it, what is asked for afterwards does', async () => {
  const settle = showChange(() => block('8'));
  const arrive = await load();
  const askedAt = thisMoment();
  settle();
  arrive();
  assert(!hearBarred('blocked', person('8'), false, askedAt));
  assert.deepEqual(blocked(), ['8', '7']);
  (await load())();
  assert.deepEqual(blocked(), ['7']);
});

test('whom another device has blocked is apart from the member here too, until it lets them in', async () => {
  const apart = () => getState().profileUpdate.allBlockedAndBlockerUsers;
  (await load())();
  assert.deepEqual(apart(), ['7']);
  serve(['7', 0]);
  const askedAt = thisMoment();
  const reply = await postForm(allBarred);
  if (reply.outcome === 'done') allBarred.onLoaded?.(reply.data, askedAt);
  assert.deepEqual(apart(), []);
});

test('whom the service lists as let in again isn’t blocked', async () => {
  serve(['7', 0], ['8']);
  for (const [id, stands] of [
    ['7', false],
    ['8', true],
    ['9', false],
  ] as const) {
    assert.deepEqual(await postForm(isAmong('blocked', id)), { outcome: 'done', data: stands });
  }
});

test('who has been let in again learns it as they want to write, unless they keep the other away', async () => {
  serve(['7']);
  for (const [id, isApart] of [
    ['7', true],
    ['9', false],
  ] as const) {
    keepApart(id, true);
    await findBlocked(id);
    assert.equal(getState().profileUpdate.allBlockedAndBlockerUsers.includes(id), isApart);
  }
});
