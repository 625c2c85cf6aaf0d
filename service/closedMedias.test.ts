import assert from 'node:assert/strict';
import { after, before, test } from 'node:test';
import { Phone } from './phone';
import type { Service } from './server';
import { startService } from './server';

let service: Service;
before(async () => (service = await startService()));
after(() => service.close());

const photo = Buffer.from('\x89PNG of a member', 'latin1');

async function upload(phone: Phone, path: string, fields: object, ...parts: string[]) {
  const body = new FormData();
  const all = Object.entries({ ...phone.session, ...fields });
  for (const [name, value] of all) body.append(name, String(value));
  for (const part of parts) body.append(part, new Blob([photo]), 'tempIMG');
  const answer = await fetch(service.url + path, { method: 'POST', body });
  return (await answer.json()) as Record<string, string>;
}

async function fetched(folder: string, name: unknown) {
  const answer = await fetch(`${service.url}/app/medias/${folder}/${String(name)}`);
  await answer.arrayBuffer();
  return [answer.status, answer.headers.get('cache-control')];
}

const [there, gone] = [
  [200, 'no-store'],
  [404, null],
];

test('a photo to be seen once is had by its reader alone, once, after they have opened it', async () => {
  const [camille, hugo] = [await Phone.of('camille', service), await Phone.of('hugo', service)];
  const path = '/app/social/messages/MessageSend.php';
  const { finalID, mediaSrc } = await upload(
    camille,
    path,
    { type: 'live_photo', idElseUser: hugo.id, message: '' },
    'dataPhotoLive',
  );
  const folder = 'social/msg_media_live';
  const open = (phone: Phone) =>
    phone.ask(path, { type: 'checkLivePhoto', idContent: finalID, idElseUser: camille.id });
  assert.deepEqual(await fetched(folder, mediaSrc), gone);
  // The answer may be lost: until the photo has come, it can be opened again.
  await open(hugo);
  const opened = await open(hugo);
  assert.deepEqual(await fetched('admin/identity_media', opened.mediaSrc), gone);
  assert.deepEqual(await fetched(folder, opened.mediaSrc), there);
  assert.deepEqual(await fetched(folder, opened.mediaSrc), gone);
  assert.deepEqual(await fetched(folder, mediaSrc), gone);
  assert.equal((await open(hugo)).statusCode, 4);
  assert.equal((await open(camille)).statusCode, 4);
  for (const phone of [camille, hugo]) phone.line.close();
});

test('whoever deletes their account takes along what they have sent', async () => {
  const [jade, camille] = [await Phone.of('jade.qn', service), await Phone.of('camille', service)];
  const act = '/app/contents/groups/groupActions.php';
  const group = { idGroup: 5 };
  assert.equal((await jade.ask(act, { ...group, action: 'join' })).statusCode, 1);
  const sent = { ...group, action: 'sendMessage', type: 'image' };
  const { mediaSrc } = await upload(jade, act, sent, 'media');
  const folder = 'contents/groups/groups_media';
  assert.equal((await fetched(folder, mediaSrc))[0], 200);
  await jade.ask('/app/auth/deleteAccount.php');
  assert.deepEqual(await fetched(folder, mediaSrc), gone);
  const show = { ...group, type: 'showHome' };
  await camille.ask(act, { ...group, action: 'join' });
  const home = await camille.ask('/app/contents/groups/groupShow.php', show);
  assert.doesNotMatch(JSON.stringify(home.dataMessages), new RegExp(String(mediaSrc)));
  for (const phone of [jade, camille]) phone.line.close();
});

test('photos of an identity check are shown to staff until they have decided', async () => {
  const [camille, nora] = [await Phone.of('camille', service), await Phone.of('nora', service)];
  await upload(
    camille,
    '/app/users/profileVerificationActions.php',
    { action: 'askVerification' },
    'dataPhotoSelfie',
    'dataPhotoIdentity',
  );
  const path = '/app/admin/users/userVerifications.php';
  const asked = { type: 'showProfileVerification', idUser: camille.id };
  const { userInfos } = await nora.ask(path, asked);
  const { selfie, identity_card: card } = userInfos as Record<string, string>;
  const folder = 'admin/identity_profile_verification';
  for (const name of [selfie, card, card]) assert.deepEqual(await fetched(folder, name), there);
  const decided = { type: 'acceptProfileVerification', idUser: camille.id };
  assert.equal((await nora.ask(path, decided)).statusCode, 1);
  for (const name of [selfie, card]) assert.deepEqual(await fetched(folder, name), gone);
  for (const phone of [camille, nora]) phone.line.close();
});
