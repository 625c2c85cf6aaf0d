import assert from 'node:assert/strict';
import { after, before, test } from 'node:test';
import { control, Phone } from '../phone';
import type { Service } from '../server';
import { startService } from '../server';

let service: Service;
let [nora, camille, hugo]: Phone[] = [];
before(async () => {
  service = await startService({ controls: true });
  const phones = ['nora', 'camille', 'hugo'].map((name) => Phone.of(name, service));
  [nora, camille, hugo] = await Promise.all(phones);
});
after(() => service.close());

const path = '/app/contents/lives/tovreLiveActions.php';

async function host(phone: Phone, more: object = {}): Promise<string> {
  const { roomID } = await phone.ask(path, { createRoom: 1, subject: 'Essai', ...more });
  await enter(phone, `room${String(roomID)}`);
  return `room${String(roomID)}`;
}

async function enter(phone: Phone, roomID: string): Promise<unknown> {
  phone.line.emit('TovreLive_connectUser', { data: { roomID, idUser: phone.id } });
  phone.line.emit('TovreLive_askInfoRoom', { roomID, idUser: phone.id });
  return (await phone.hear('TovreLive_receiveRoomInfo')).status;
}

test('only who leads a room acts upon others, whoever they say they are', async () => {
  const roomID = await host(camille!);
  assert.equal(await enter(hugo!, roomID), 1);
  const [me, other] = [camille!.id, hugo!.id];
  const forged: [event: string, said: object][] = [
    ['answerHost', { idUser: me, action: 1, idElseUser: other }],
    ['kickUser', { idUser: me, idUserExpulsed: other }],
    ['hostTransfert', { idUserReceive: other }],
    ['pinMessage', { idUser: me, status: 1, message: { id: 1 } }],
    ['deleteMessage', { idUser: me, messageID: 1 }],
    ['disconnectUser', { idUser: me, banned: 1 }],
    ['roomDeleted', { idUser: me, fromAdmin: true }],
  ];
  camille!.heard.length = 0;
  for (const [event, said] of forged) {
    hugo!.line.emit(`TovreLive_${event}`, { data: { roomID, ...said } });
  }
  hugo!.line.emit('TovreLive_message', {
    data: { roomID, idUser: me, type: 'text', message: 'Moi' },
  });
  assert.equal((await camille!.hear('TovreLive_message')).idUser, other);
  const passed = camille!.heard.filter(({ event }) =>
    forged.some(([name]) => event === `TovreLive_${name}`),
  );
  assert.deepEqual(passed, []);
});

test('a private room is closed to whom its host hasn’t let in, and to those sent out', async () => {
  const roomID = await host(nora!, { status: 1 });
  assert.equal(await enter(camille!, roomID), 0);
  camille!.line.emit('TovreLive_askJoin', { roomID, status: 1 });
  await nora!.hear('TovreLive_askJoin');
  const answer = { roomID, status: 1, idUserReceive: camille!.id };
  nora!.line.emit('TovreLive_receiveJoinStatus', answer);
  assert.equal((await camille!.hear('TovreLive_receiveJoinStatus')).status, 1);
  assert.equal(await enter(camille!, roomID), 1);
  const data = { roomID, idUserExpulsed: camille!.id };
  nora!.line.emit('TovreLive_expulseUser', { data });
  await camille!.hear('TovreLive_expulseUser');
  assert.equal(await enter(camille!, roomID), 0);
});

test('a room hears which of its members play together, and when they have finished', async () => {
  const roomID = await host(nora!);
  await enter(camille!, roomID);
  const script = '/app/games/unoActions.php';
  const users = JSON.stringify([camille!.id, nora!.id]);
  const { partyID } = await camille!.ask(script, { action: 'setParty', users, hasInvited: 1 });
  camille!.line.emit('UNO_start_party', { data: { idUser: camille!.id, partyID } });
  camille!.line.emit('START_PARTY_GAME_ALL', { roomID });
  const { data } = await nora!.hear('START_PARTY_GAME_ALL');
  const { datasPartiesUNO } = data as { datasPartiesUNO: { partyID: number }[] };
  assert.deepEqual(
    datasPartiesUNO.map((party) => party.partyID),
    [partyID],
  );
  await camille!.ask(script, { action: 'setPartyWinner', partyID, id_winner: camille!.id });
  assert.equal((await nora!.hear('END_PARTY_GAME_ALL')).partyID, partyID);
});

test('a room ends when its host is gone for good', async () => {
  await control(service, 'switches', { pace: 0.01 });
  const roomID = await host(hugo!);
  assert.equal(await enter(camille!, roomID), 1);
  hugo!.line.close();
  assert.equal((await camille!.hear('TovreLive_roomDeleted')).roomID, roomID);
});

test('a host whose device never heard of their room has one all the same', async () => {
  await camille!.ask(path, { createRoom: 1, subject: 'Sans réponse' });
  await host(camille!);
  camille!.line.emit('TovreLive_askInfoAllRooms', { data: {} });
  const { roomsInfos } = await camille!.hear('TovreLive_receiveAllRoomInfo');
  const own = (roomsInfos as { id_user: number }[]).filter(({ id_user: id }) => id === camille!.id);
  assert.equal(own.length, 1);
});

test('staff who are there unseen leave no trace, whatever they do', async () => {
  const roomID = await host(camille!);
  const { line, id } = nora!;
  line.emit('TovreLive_connectUser', { data: { roomID, ghost: 1 } });
  const told: { roomID?: string; idUser?: number; dataPoll?: { idUser: number } }[] = [];
  camille!.line.onAny((_, data) => told.push(data as object));
  const dataPoll = { subject: 'Qui est là ?', answer1: 'Moi', answer2: 'Personne' };
  line.emit('TovreLive_createPoll', { roomID, dataPoll });
  line.emit('TovreLive_emojiReact', { data: { roomID, emoji: '👋' } });
  line.emit('TovreLive_setLobbyGame', { data: { roomID, type: 1, partyData: { game: 'uno' } } });
  // To hear the host, they have to reach the host's device.
  line.emit('TovreLive_listen', { data: { roomID, idElseUser: camille!.id } });
  const { idUser } = await camille!.hear('TovreLive_listen');
  assert.notEqual(idUser, id);
  const here = told.filter((each) => each.roomID === roomID);
  assert(here.every((each) => each.idUser !== id && each.dataPoll?.idUser !== id));
  camille!.line.emit('TovreLive_askInfoAllRooms', { data: {} });
  const { roomsInfos } = await camille!.hear('TovreLive_receiveAllRoomInfo');
  const room = (roomsInfos as { roomID: string }[]).find((open) => open.roomID === roomID);
  assert.doesNotMatch(JSON.stringify(room), /nora/);
});
