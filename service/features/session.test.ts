/*
 * Drives a running service through Phone clients to check what becomes of accounts: a deleted one
 * must not break the pages of others, and one that has signed in is online only while its own line
 * is. Both tests share the service started up front, so what the first changes is still there in
 * the second.
 */
import assert from 'node:assert/strict';
import { after, before, test } from 'node:test';
import { setTimeout } from 'node:timers/promises';
import { control, Phone } from '../phone';
import type { Service } from '../server';
import { startService } from '../server';

let service: Service;
before(async () => (service = await startService({ controls: true })));
after(() => service.close());

const turn = (events: object) => control(service, 'switches', { events, drawn: 1 });

test('who deletes their account leaves nothing that the others stumble over', async () => {
  const camille = await Phone.of('camille', service);
  const nora = await Phone.of('nora', service);
  const zoe = await Phone.of('zoe.lmbrt', service);
  await turn({ rezizido: 60 });
  const bet = { type: 'bet', choosedBet: 1, gigs: 1 };
  assert.equal((await zoe.ask('/app/events/rezizidoActions.php', bet)).statusCode, 1);
  const create = { createRoom: 1, subject: 'Je pars bientôt', status: 0 };
  const { roomID } = await zoe.ask('/app/contents/lives/tovreLiveActions.php', create);
  zoe.line.emit('TovreLive_connectUser', { data: { roomID } });
  // Waits until the join has arrived, so that the live is in use when the account goes.
  await camille.hear('TovreLive_connectUser');

  assert.equal((await zoe.ask('/app/auth/deleteAccount.php')).statusCode, 1);
  // The event ends only after the deletion, while her stake had been placed before it.
  await turn({ rezizido: 0 });

  // She ran for Miss, had a bet on, and a live.
  for (const [path, fields] of [
    ['/app/mainInfos.php', {}],
    ['/app/games/tovregameShow.php', { showMainPage: 1 }],
    ['/app/events/missMisterShow.php', { action: 'loadHome' }],
    ['/app/games/tovregameActions.php', { action: 'getRanks', game: 'uno' }],
  ] as const) {
    assert.equal((await camille.ask(path, fields)).statusCode, 1, path);
  }
  nora.line.emit('TovreLive_askInfoAllRooms', {});
  assert.ok(Array.isArray((await nora.hear('TovreLive_receiveAllRoomInfo')).roomsInfos));
});

test('whoever has ever signed in is a person, whom the service no longer plays', async () => {
  const camille = await Phone.of('camille', service);
  const isThere = async () => {
    const profile = await camille.ask('/app/users/profile.php', { idUser: 105 });
    return (profile.userStatus as { string: string }).string === 'En ligne';
  };
  // She appears online though no Phone of hers has connected yet.
  assert.ok(await isThere());
  const lea = await Phone.of('lea.mrtn', service);
  assert.equal(lea.id, 105);
  lea.line.close();
  // The service notices a closed line a little later, hence up to 50 tries with 20 ms between
  // them.
  for (let tries = 0; tries < 50 && (await isThere()); tries += 1) await setTimeout(20);
  assert.ok(!(await isThere()));
});
