/*
 * Checks who counts as this machine itself, which address the app is sent back, and how a running
 * service answers a website's requests. The first two parts hand plain objects to `isFromHere` and
 * `addressOf`, so they need no network. The last one starts a service and asks it over HTTP with
 * and without an `Origin` header, so that this header alone makes the difference.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { addressOf, isFromHere } from './origin';
import { startService } from './server';

const host = 'localhost:8080';

/** Who asks, how, and whether that counts as this machine itself. */
const cases: [
  remoteAddress: string,
  headers: Record<string, string>,
  is: boolean,
  httpVersion?: string,
][] = [
  ['127.0.0.1', { host }, true],
  ['::1', { host: '[::1]:8080' }, true],
  ['::ffff:127.0.0.1', { host, origin: 'http://localhost:8081' }, true],
  ['127.0.0.1', { host, 'sec-fetch-site': 'same-origin' }, true],
  ['192.168.1.20', { host }, false],
  ['::ffff:192.168.1.20', { host }, false],
  ['127.0.0.1', { host, origin: 'https://elsewhere.example' }, false],
  ['127.0.0.1', { host, origin: 'http://localhost.elsewhere.example' }, false],
  ['127.0.0.1', { host, origin: 'null' }, false],
  // A picture on a website names no origin.
  ['127.0.0.1', { host, 'sec-fetch-site': 'cross-site' }, false],
  ['127.0.0.1', { host, 'x-forwarded-for': '203.0.113.7' }, false],
  ['127.0.0.1', { host, forwarded: 'for=203.0.113.7' }, false],
  ['127.0.0.1', { host, connection: 'close' }, false, '1.0'],
  // A name of the website's own that leads to this machine.
  ['127.0.0.1', { host: 'elsewhere.example:8080' }, false],
];

// Rows without a version are asked as 1.1: under 1.0 `isFromHere` says no whatever the headers
// are.
for (const [remoteAddress, headers, is, httpVersion = '1.1'] of cases) {
  test(`${remoteAddress} with ${JSON.stringify(headers)} ${is ? 'is' : 'isn’t'} this machine`, () =>
    assert.equal(isFromHere({ socket: { remoteAddress }, headers, httpVersion }), is));
}

test('medias are sent by the address that the app itself has come by', () => {
  const name = 'rozider.example';
  // An origin is kept if its name fits the host with or without the port: `rozider.example`
  // accepts the one at 8443, while `localhost:8080` doesn't accept `localhost:8081` and falls back
  // to http and the host.
  for (const [headers, address] of [
    [{ host }, `http://${host}`],
    [{ host, origin: `http://${host}` }, `http://${host}`],
    // While it is written, its pages come from elsewhere.
    [{ host, origin: 'http://localhost:8081' }, `http://${host}`],
    [{ host: name, origin: `https://${name}` }, `https://${name}`],
    [{ host: name, origin: `https://${name}:8443` }, `https://${name}:8443`],
    [{ host: name, origin: 'https://elsewhere.example' }, `http://${name}`],
  ] as const) {
    assert.equal(addressOf(headers), address);
  }
});

test('a website gets neither the codes of passwords nor a session by a token that it has made up', async () => {
  const service = await startService({ controls: true });
  const part = (value: object) => Buffer.from(JSON.stringify(value)).toString('base64url');
  const username = 'nora@example.com';
  // Nothing follows the last dot: the token names `none` as its algorithm and carries no
  // signature, so anybody could write it for any member.
  const password = `${part({ alg: 'none' })}.${part({ email: username })}.`;
  const body = new URLSearchParams({ loginType: 'google', username, password });
  const login = async (headers: Record<string, string>) => {
    const reply = await fetch(`${service.url}/app/auth/login.php`, {
      method: 'POST',
      headers,
      body,
    });
    return ((await reply.json()) as { statusCode: number }).statusCode;
  };
  const Origin = 'https://elsewhere.example';
  // Both calls send the same name and token; the status goes from 1 to 2 by the foreign origin
  // alone.
  assert.deepEqual([await login({}), await login({ Origin })], [1, 2]);
  const mails = (headers: Record<string, string>) =>
    fetch(`${service.url}/test/mails`, { headers }).then(({ status }) => status);
  assert.deepEqual([await mails({}), await mails({ Origin })], [200, 403]);
  await service.close();
});
