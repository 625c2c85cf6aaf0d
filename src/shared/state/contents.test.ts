import assert from 'node:assert/strict';
import { beforeEach, test } from 'node:test';
import { showChange } from '../basics/freshness';
import { postForm } from '../net/requests';
import { endSession, session } from '../net/session';
import { list } from '../net/shapes';
import { changeContent, keepContents, knownContent, newestContent } from './contents';
import { isDeleted } from './ids';
import type { Opinion, Poll } from './records';
import { DataContent } from './records';

const poll = { typeContent: 'poll', id: '5', nbVotes: 3, id_user_repost: null } as Poll;
const opinion = { typeContent: 'opinion', id: '5', totalReact: 1 } as Opinion;

beforeEach(() => {
  endSession();
  keepContents([poll, opinion]);
});

const vote = () => changeContent('poll', '5', (now) => ({ ...now, nbVotes: now.nbVotes + 1 }));

test('a vote shows wherever the poll stands, and on nothing else of the same number', () => {
  vote();
  assert.equal(newestContent({ ...poll }).nbVotes, 4);
  assert.equal(newestContent(opinion), opinion);
  assert.equal(poll.nbVotes, 3);
});

test('what was asked for before a vote, or while it was on its way, doesn’t take it back', async () => {
  const load = async (nbVotes: number) => {
    globalThis.fetch = async () => new Response(JSON.stringify([{ ...poll, nbVotes }]));
    const reply = await postForm({ path: '/app/x.php', shape: list(DataContent), bare: true });
    return () => keepContents(reply.outcome === 'done' ? reply.data : []);
  };
  const arriveBefore = await load(3);
  const settle = showChange(vote);
  arriveBefore();
  const arriveMeanwhile = await load(3);
  settle();
  arriveMeanwhile();
  assert.equal(newestContent(poll).nbVotes, 4);
  (await load(9))();
  assert.equal(newestContent(poll).nbVotes, 9);
});

test('a repost stays a repost, and makes none of the original', () => {
  const repost = { ...poll, id_user_repost: '7', msg: 'Votez !' };
  keepContents([repost]);
  vote();
  assert.deepEqual(newestContent(repost), { ...repost, nbVotes: 4 });
  assert.equal(newestContent(poll).id_user_repost, null);
  assert.deepEqual(knownContent('poll', '5'), { ...repost, nbVotes: 4, id_user_repost: null });
});

test('nothing is left once the session has ended', () => {
  endSession();
  vote();
  assert.equal(newestContent(poll), poll);
});

test('a list drops what was deleted: not another kind of that number, nor somebody else’s repost', () => {
  session.idUserSession = '42';
  const rows = [null, '42', '7'].map((id_user_repost) => ({ ...poll, id_user_repost }));
  const deleted = { value: 5, typeContent: 'poll' } as const;
  const left = (repost?: boolean) =>
    [...rows, opinion].filter((row) => !isDeleted(row, { ...deleted, repost }));
  assert.deepEqual(left(), [opinion]);
  assert.deepEqual(left(true), [rows[0], rows[2], opinion]);
});
