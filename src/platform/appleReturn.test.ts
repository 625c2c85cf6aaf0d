import assert from 'node:assert/strict';
import { test } from 'node:test';
import { readAppleReturn } from './appleReturn';

const user = encodeURIComponent('{"name":{"firstName":"Zoé","lastName":"Petit"}}');
const come = (query: string) => readAppleReturn(`rozider://callback_auth?${query}`, 'mine');

test('a sign-in begun here is taken, with the name where Apple tells it', () => {
  const done = { outcome: 'done', token: 't', email: '' };
  assert.deepEqual(come(`state=mine&id_token=t&user=${user}`), { ...done, name: 'Zoé Petit' });
  assert.deepEqual(come('state=mine&id_token=t&user=%7B'), { ...done, name: '' });
});

test('a sign-in begun by anybody else is refused, whatever it brings', () => {
  for (const query of ['state=theirs&id_token=t', 'id_token=t', 'state=&id_token=t']) {
    assert.deepEqual(come(query), { outcome: 'failed', code: 'state' });
  }
});

test('giving up on Apple’s page is no failure', () => {
  const { outcome } = come('state=mine&error=user_cancelled_authorize');
  assert.equal(outcome, 'cancelled');
});
