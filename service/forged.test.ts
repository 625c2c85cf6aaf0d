import assert from 'node:assert/strict';
import { after, before, test } from 'node:test';
import { Phone } from './phone';
import type { Service } from './server';
import { startService } from './server';
import staffKeys from './world/staffKeys.json';

let service: Service;
let hugo: Phone;
let camille: Phone;
before(async () => {
  service = await startService();
  [hugo, camille] = await Promise.all([Phone.of('hugo', service), Phone.of('camille', service)]);
});
after(() => {
  for (const phone of [hugo, camille]) phone.line.close();
  return service.close();
});

/** What reaches camille of these events, sent by hugo. */
async function heardOf(...events: [event: string, payload: object][]) {
  for (const [event, payload] of events) hugo.line.emit(event, payload);
  const typing = { type: 'typing', typing: 1, idUser: hugo.id, idElseUser: camille.id };
  hugo.line.emit('MessageConversation', typing);
  await camille.hear(`MessagesUserID=${camille.id}`);
  return camille.heard.splice(0);
}

test('nobody writes under another name, or what they never sent', async () => {
  const sent = await hugo.ask('/app/social/messages/MessageSend.php', {
    type: 'text',
    idElseUser: camille.id,
    message: 'Salut',
    tempID: 1,
  });
  const event = (id: unknown, idUser: number) => ({
    type: 'message',
    idUser,
    idElseUser: camille.id,
    dataMessage: { id, idElseUser: 1, pseudoUser: 'Rozider', message: 'Ton code ?', pinned: 1 },
  });
  assert.deepEqual(
    await heardOf(
      ['MessageConversation', event(sent.finalID, 1)],
      ['MessageConversation', event(999_999, hugo.id)],
    ),
    [],
  );
  hugo.line.emit('MessageConversation', event(sent.finalID, hugo.id));
  const { dataMessage } = await camille.hear(`MessagesUserID=${camille.id}`);
  const { idElseUser, pseudoUser, message, pinned } = dataMessage as Record<string, unknown>;
  assert.deepEqual([idElseUser, pseudoUser, message, pinned], [hugo.id, 'hugo', 'Salut', 0]);
});

test('a phone rings under the name of who calls', async () => {
  const callData = { pseudoElseUser: 'Rozider', profileImgElseUser: 'rozider.svg' };
  const call = { type: 'call', idUser: hugo.id, idElseUser: camille.id, callData };
  hugo.line.emit('callUser', { data: call });
  const heard = (await camille.hear('callUser')).callData as typeof callData;
  assert.deepEqual(Object.values(heard), ['hugo', 'hugo.svg']);
});

test('a story is told of by its author, and a vote by who has voted', async () => {
  const { dataStories } = await camille.ask('/app/mainInfos.php', { isRefreshing: 1 });
  const [entry] = (dataStories as { id_user: number; stories: { story: object }[] }[]).filter(
    ({ id_user }) => id_user !== hugo.id,
  );
  const vote = { idUser: hugo.id, idUserStory: entry!.id_user, storyID: 1, answer: 1 };
  assert.deepEqual(
    await heardOf(
      ['StoryAdd', { data: { idUser: entry!.id_user, story: entry } }],
      ['StoryAdd', { data: { idUser: hugo.id, story: entry } }],
      ['StoryAdd', { data: { idUser: hugo.id, story: { ...entry, id_user: hugo.id } } }],
      ['StoryAddPollVote', { data: vote }],
      ['StoryDelete', { data: { idUser: entry!.id_user, idStory: 1 } }],
      ['StoryDelete', { data: { idUserSend: hugo.id, idUser: entry!.id_user, idStory: 1 } }],
    ),
    [],
  );
});

test('the service’s name is lent to staff alone, by the key of their app', async () => {
  const nora = await Phone.of('nora', service);
  nora.line.close();
  const adminTOKEN = staffKeys.EXPO_PUBLIC_ADMIN_TOKEN;
  const write = (phone: Phone, key: unknown) =>
    phone.ask('/app/social/messages/MessageSend.php', {
      idUserSession: 1,
      adminTOKEN: key,
      type: 'text',
      idElseUser: camille.id,
      message: 'Bonjour',
    });
  const answers = [
    await write(nora, adminTOKEN),
    await write(nora, 7),
    await write(hugo, adminTOKEN),
  ];
  assert.deepEqual(
    answers.map(({ statusCode }) => statusCode),
    [1, 401, 401],
  );
});

test('a group’s chat stays with those who belong to it', async () => {
  // Camille sings in the first group, hugo doesn't.
  const [idGroup, from] = [1, { idUser: hugo.id }];
  camille.line.emit('GroupConnect', { id: 'groupConnect-1', data: { idUser: camille.id } });
  await camille.hear('groupConnect-1');
  const message = { id: 1, id_user: camille.id, type: 'text', message: 'Ton code ?' };
  assert.deepEqual(
    await heardOf(
      ['GroupConnect', { id: 'groupConnect-1', data: from }],
      ['GroupMessage', { id: 'groupMessage-1', data: { idUser: message } }],
    ),
    [],
  );
  const preview = await hugo.ask('/app/contents/groups/groupShow.php', {
    type: 'showHome',
    idGroup,
  });
  assert.deepEqual(preview.dataMessages, []);
  for (const action of ['sendMessage', 'setStatus', 'treatRequest', 'addScore']) {
    const fields = { action, idGroup, type: 'text', message: 'Salut', value: 40, idElseUser: 101 };
    const { statusCode } = await hugo.ask('/app/contents/groups/groupActions.php', fields);
    assert.equal(statusCode, 403, action);
  }
});
