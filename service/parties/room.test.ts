import assert from 'node:assert/strict';
import { after, before, test } from 'node:test';
import { setTimeout } from 'node:timers/promises';
import { features } from '../features/table';
import { control, Phone } from '../phone';
import type { Service } from '../server';
import { startService } from '../server';
import { room } from './room';

let ticks = 0;
/** Whoever didn't add last adds one, and the second one has won; the service keeps the sum. */
const sum = room({
  name: 'sum',
  title: 'Sum',
  prefix: 'SUM',
  sizes: [2],
  countdown: 0,
  move: ({ moves }, me) => (moves.at(-1)?.idUser === me ? undefined : { add: 1 }),
  winner: ({ moves }) => moves[1] && Number(moves[1].idUser),
  begin(party) {
    let total = 0;
    party.timers.every(5, () => void (ticks += 1));
    return { user_play: ({ add }) => party.tell('user_play', { total: (total += Number(add)) }) };
  },
});
// Long enough for somebody to leave meanwhile, also on a busy machine.
const race = room({
  name: 'race',
  title: 'Race',
  prefix: 'RACE',
  sizes: [2, 3],
  countdown: 30,
  grace: 200,
});

/** Nobody has ever signed in as her. */
const lea = 105;

let service: Service;
let camille: Phone;
let hugo: Phone;
before(async () => {
  service = await startService({ controls: true, features: { ...features, sum, race } });
  await control(service, 'switches', { pace: 0.05 });
  [camille, hugo] = [await Phone.of('camille', service), await Phone.of('hugo', service)];
});
after(() => service.close());

/** A phone sends an event under its own id. */
const say = ({ line, id }: Phone, event: string, data = {}) =>
  line.emit(event, { data: { idUser: id, ...data } });

/** Launches a party as the app of the member does whom the service names. */
async function launch(by: Phone, name: string, prefix: string): Promise<unknown> {
  const { dataUsers, roomID } = await by.hear(`${prefix}_SERVER_ASK_IS_READY`);
  say(by, `${prefix}_RECEIVE_CONFIRM_READY_FOR_PARTY`, { roomID });
  assert.equal((await by.hear(`${prefix}_SERVER_ASK_TO_LAUNCH_PARTY`)).idUser, by.id);
  const users = JSON.stringify((dataUsers as { idUser: number }[]).map(({ idUser }) => idUser));
  const action = { action: 'setParty', users };
  const { partyID } = await by.ask(`/app/games/${name}Actions.php`, action);
  say(by, `${prefix}_start_party`, { idUserSend: by.id, partyID, playersInfos: dataUsers });
  return partyID;
}

test('a room fills, begins and can be watched; who is gone for a moment has not left', async () => {
  const nora = await Phone.of('nora', service);
  say(camille, 'RACE_SET_NEW_PLAYER_LOBBY');
  await camille.hear('RACE_SET_NEW_PLAYER_LOBBY');
  say(hugo, 'RACE_SET_NEW_PLAYER_LOBBY');
  assert.equal((await camille.hear('RACE_SERVER_SEND_TIMER')).timer, 30);
  say(hugo, 'RACE_DELETE_PLAYER');
  await camille.hear('RACE_SERVER_DELETE_TIMER');
  say(hugo, 'RACE_SET_NEW_PLAYER_LOBBY');
  await hugo.hear('RACE_SERVER_ASK_IS_READY');
  say(hugo, 'RACE_RECEIVE_CONFIRM_READY_FOR_PARTY');
  const partyID = await launch(camille, 'race', 'RACE');
  const { playersConcerned } = await hugo.hear('RACE_start_party');
  assert.deepEqual(playersConcerned, [camille.id, hugo.id]);

  say(nora, 'RACE_show_current_parties');
  assert.equal((await nora.hear('RACE_send_info_spectator_current_party')).partyID, partyID);
  say(nora, 'RACE_ask_spectator', { partyID });
  assert.equal((await camille.hear('RACE_ask_spectator')).idUser, nora.id);
  say(camille, 'RACE_send_spectator_infos', { idUserReceive: nora.id, lap: 1 });
  assert.equal((await nora.hear('RACE_send_spectator_infos')).lap, 1);
  say(nora, 'RACE_user_play', { lap: 9 });
  await nora.ask('/app/games/raceShow.php', { action: 'loadHome' });
  say(camille, 'RACE_user_play', { lap: 2 });
  for (const phone of [camille, hugo, nora]) {
    assert.deepEqual(await phone.hear('RACE_user_play'), { idUser: camille.id, lap: 2 });
  }

  // His line breaks twice before he has said anything.
  hugo.line.close();
  await hugo.connect();
  hugo.line.emit('onConnectedSocket', { page: 'race' });
  hugo.line.close();
  await hugo.connect();
  say(hugo, 'RACE_ASK_INFOS_CURRENT_PARTY', { idElseUser: camille.id });
  await camille.hear('RACE_ASK_INFOS_CURRENT_PARTY');
  // Another phone of his that was away speaks of an earlier party.
  say(hugo, 'RACE_DELETE_PLAYER', { partyID: Number(partyID) - 1 });
  await setTimeout(300);
  assert.deepEqual(camille.heard, []);
  hugo.line.close();
  assert.equal((await camille.hear('RACE_DELETE_PLAYER')).idUser, hugo.id);
});

test('the service runs a party with a sample player, and nothing of it outlives it', async () => {
  say(camille, 'SUM_SET_NEW_PLAYER_LOBBY');
  const partyID = await launch(camille, 'sum', 'SUM');
  say(camille, 'SUM_user_play', { partyID, add: 5 });
  assert.deepEqual(await camille.hear('SUM_user_play'), { total: 5 });
  assert.deepEqual(await camille.hear('SUM_user_play'), { total: 6 });
  // Nobody's phone reports the victory of a sample player.
  const friends = '/app/games/tovregameShow.php';
  const { dataLastPlayed } = await camille.ask(friends, { showInfosInvitPlayer: 1, game: 'sum' });
  const [opponent] = dataLastPlayed as { id: number; gameName: string }[];
  assert.equal(opponent?.gameName, 'Sum');
  const figures = { action: 'getStatsUsers', idElseUser: opponent.id };
  const stats = await camille.ask('/app/games/sumActions.php', figures);
  const { statsUserSession, statsElseUser } = stats as Record<string, { winAgainst: number }>;
  assert.deepEqual([statsUserSession?.winAgainst, statsElseUser?.winAgainst], [0, 1]);

  assert.ok(ticks > 0);
  say(camille, 'SUM_DELETE_PLAYER');
  await setTimeout(50);
  const last = ticks;
  await setTimeout(50);
  assert.equal(ticks, last);
});

test('a sample player who learns nothing from one phone asks the next', async () => {
  await hugo.connect();
  const users = JSON.stringify([hugo.id, camille.id, lea]);
  const party = { action: 'setParty', users, hasInvited: 1 };
  const { partyID } = await hugo.ask('/app/games/unoActions.php', party);
  say(hugo, 'UNO_start_party', { partyID });
  await camille.hear('UNO_start_party');
  say(camille, 'UNO_user_play', { partyID });
  for (const { id } of [hugo, camille]) {
    const { idUser, idElseUser } = await camille.hear('UNO_ASK_INFOS_CURRENT_PARTY');
    assert.deepEqual([idUser, idElseUser], [lea, id]);
  }
});
