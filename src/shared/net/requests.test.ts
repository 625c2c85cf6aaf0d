import assert from 'node:assert/strict';
import { afterEach, test } from 'node:test';
import type { Reply } from './requests';
import { formBody, postAgain, postForm } from './requests';
import { endSession, session } from './session';
import { changed, flag, id, list, number, record, text } from './shapes';

const platformFetch = globalThis.fetch;
afterEach(() => {
  globalThis.fetch = platformFetch;
  endSession();
});

function answerWith(body: string, seen: string[] = []) {
  globalThis.fetch = async (_address, init) => {
    seen.push(String(init?.body));
    return new Response(body, { status: 500 });
  };
}

test('whatever a member writes arrives as it was written', () => {
  const value = 'a&b=c+d%\né 🎉 "\'';
  const body = formBody({ msg: value, ids: [1, 'é'], empty: null, absent: undefined });
  assert.deepEqual(
    body.split('&').map((pair) => pair.split('=').map(decodeURIComponent)),
    [
      ['msg', value],
      ['ids', '[1,"é"]'],
      ['empty', ''],
    ],
  );
  assert.equal(formBody({ cut: '🎉'.slice(0, 1) }), 'cut=%EF%BF%BD');
});

test('a reply is taken, refused or failed by what it holds', async () => {
  const shape = record({ users: list(record({ id, pseudo: text })) });
  const users = [{ id: '7', pseudo: 'zoe' }];
  const cases: [string, Reply][] = [
    [
      '{"statusCode":"1","users":[{"id":7,"pseudo":"zoe"},{"pseudo":"no id"},null]}',
      { outcome: 'done', data: { users } },
    ],
    ['{"statusCode":1,"users":null}', { outcome: 'done', data: { users: [] } }],
    [
      '{"statusCode":180.1,"error":"Fermé"}',
      {
        outcome: 'refused',
        code: 180.1,
        error: 'Fermé',
        body: { statusCode: 180.1, error: 'Fermé' },
      },
    ],
    // A code that is there decides; a missing one leaves it to the shape.
    ['{"users":[]}', { outcome: 'done', data: { users: [] } }],
    ['<html>Bad gateway</html>', { outcome: 'failed' }],
    ['null', { outcome: 'failed', isAnswered: true }],
  ];
  for (const [body, expected] of cases) {
    answerWith(body);
    assert.deepEqual(await postForm({ path: '/app/x.php', shape }), expected, body);
  }
  // Without its status a reply may lack everything else too: a refusal is no empty list.
  answerWith('{"statusCode":2,"error":"Fermé"}');
  assert.equal((await postForm({ path: '/app/x.php', shape, bare: true })).outcome, 'refused');
  // Nor is the page of a gateway.
  answerWith('<html>Bad gateway</html>');
  assert.equal(
    (await postForm({ path: '/app/x.php', shape: list(id), bare: true })).outcome,
    'failed',
  );
  globalThis.fetch = () => Promise.reject(new TypeError('no network'));
  assert.deepEqual(await postForm({ path: '/app/x.php' }), { outcome: 'failed' });
});

test('where nobody knows what the service answers, only a refusal that says why and a gateway’s page are none', async () => {
  const answers: [body: string, status: number, outcome: Reply['outcome']][] = [
    ['', 200, 'done'],
    ['null', 200, 'done'],
    ['ok', 200, 'done'],
    ['{"statusCode":0}', 200, 'done'],
    ['{"statusCode":2,"error":"Fermé"}', 200, 'refused'],
    ['<!DOCTYPE html><h1>Bad gateway</h1>', 200, 'failed'],
    ['<br />\n<b>Fatal error</b>:  Uncaught PDOException', 200, 'failed'],
    ['', 502, 'failed'],
  ];
  for (const [body, status, outcome] of answers) {
    globalThis.fetch = async () => new Response(body, { status });
    const reply = await postForm({ path: '/app/x.php', unread: true, shape: record({ id: text }) });
    assert.equal(reply.outcome, outcome, `${status} ${body}`);
  }
});

test('the session goes along once there is one, and its end silences what it asked', async () => {
  const sent: string[] = [];
  answerWith('{"statusCode":1}', sent);
  await postForm({ path: '/app/x.php', fields: { token: 'captcha' } });
  Object.assign(session, { idUserSession: '12', userTokenAccount: 't' });
  await postForm({ path: '/app/x.php', fields: { type: 'a' } });
  assert.deepEqual(sent, ['token=captcha', 'idUserSession=12&token=t&type=a']);

  const late = postForm({ path: '/app/x.php' });
  endSession();
  const pause = new Promise((resolve) => setTimeout(resolve, 20, 'nothing came'));
  assert.equal(await Promise.race([late, pause]), 'nothing came');
});

test('what a member has left unanswered is not asked about in the name of the next one', async () => {
  let asked = 0;
  globalThis.fetch = async () => {
    asked += 1;
    throw new TypeError('no network');
  };
  Object.assign(session, { idUserSession: '12' });
  void postAgain({ path: '/app/x.php' }, [0, 20]);
  await new Promise((resolve) => setTimeout(resolve, 10));
  endSession();
  Object.assign(session, { idUserSession: '34' });
  await new Promise((resolve) => setTimeout(resolve, 40));
  assert.equal(asked, 1);
});

test('what the service can’t tell of is sent once for each press', async () => {
  const asked: string[] = [];
  let isCut = true;
  globalThis.fetch = async (path) => {
    asked.push(String(path));
    if (isCut && path === '/send.php') throw new TypeError('no network');
    return Response.json({ statusCode: 1 });
  };
  const arrival = { look: { path: '/look.php', shape: () => undefined } };
  const send = () => postForm({ path: '/send.php', arrival });
  assert.deepEqual(await send(), { outcome: 'failed', unsure: true });
  isCut = false;
  assert.equal((await send()).outcome, 'done');
  assert.deepEqual(asked, ['/send.php', '/look.php', '/look.php', '/send.php']);
});

test('a form that was changed after a lost answer isn’t told to have arrived in its place', async () => {
  let [hasArrived, isCut] = [false, false];
  globalThis.fetch = async (path) => {
    if (String(path).endsWith('send.php')) hasArrived = true;
    if (isCut) throw new TypeError('no network');
    return new Response(hasArrived ? '{"statusCode":1,"is":1}' : '{"statusCode":1}');
  };
  const look = {
    path: '/look.php',
    shape: changed(record({ is: number }), ({ is }) => is || null),
  };
  const send = (text: string, unsure?: true) =>
    postForm({
      path: '/send.php',
      fields: { text },
      arrival: { look, unsure },
      signal: AbortSignal.abort(),
    });
  for (const [unsure, told] of [
    [undefined, { isFormer: true }],
    // What is looked for is the very thing that is sent.
    [true, {}],
  ] as const) {
    isCut = true;
    assert.deepEqual(await send('Salut'), { outcome: 'failed', unsure: true });
    isCut = false;
    assert.deepEqual(await send('Bonsoir', unsure), { outcome: 'done', data: 1, ...told });
  }
});

test('what the browser has sent twice has arrived, though its second time is refused', async (t) => {
  t.mock.method(performance, 'getEntriesByName', () => {
    const startTime = performance.now();
    const [connectStart, requestStart, responseStart] = [50, 51, 90].map((ms) => startTime + ms);
    return [{ startTime, connectStart, requestStart, responseStart }];
  });
  let stands = true;
  globalThis.fetch = async (path) =>
    path === '/look.php'
      ? Response.json({ statusCode: 1, stands })
      : Response.json({ statusCode: 2, error: 'Déjà fait' });
  const look = {
    path: '/look.php',
    shape: changed(record({ stands: flag }), (now) => now.stands || null),
  };
  const send = async () => (await postForm({ path: '/send.php', arrival: { look } })).outcome;
  assert.equal(await send(), 'done');
  stands = false;
  assert.equal(await send(), 'refused');
});
