import assert from 'node:assert/strict';
import { after, beforeEach, before, test } from 'node:test';
import { Phone } from '../phone';
import type { Service } from '../server';
import { startService } from '../server';

let service: Service;
let camille: Phone;
let hugo: Phone;
before(async () => (service = await startService({ controls: true })));
after(() => service.close());
beforeEach(async () => {
  await tell('reset');
  camille = await Phone.of('camille', service);
});

const tell = (what: string, body = {}) =>
  fetch(`${service.url}/test/${what}`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify(body),
  });
const home = '/app/games/tictactoeShow.php';
const actions = '/app/games/tictactoeActions.php';
const seek = ({ line, id }: Phone) =>
  line.emit('TTT_SET_NEW_PLAYER_LOBBY', { data: { idUser: id } });
const accept = ({ line, id }: Phone, other: unknown) =>
  line.emit('TTT_SEND_READY_TO_PLAY', { idUser: id, idElseUser: other, dataUser: {} });
const play = ({ line, id }: Phone, partyID: unknown, cellCol: number, cellRow: number) => {
  const data = { idColumn: 1, cellCol, cellRow, idUser: id, partyID };
  line.emit('TTT_play', { data });
  return data;
};

test('two who look for an opponent meet, play and part; a stranger changes nothing', async () => {
  hugo = await Phone.of('hugo', service);
  const nora = await Phone.of('nora', service);
  seek(camille);
  await camille.ask(home, { action: 'loadHome' });
  seek(hugo);
  const proposal = { idUser: camille.id, idElseUser: hugo.id };
  assert.deepEqual(await camille.hear('TTT_RECEIVE_PLAYER_TO_PLAY'), proposal);
  accept(camille, hugo.id);
  const asked = await hugo.hear('TTT_ASK_TO_PLAY');
  assert.deepEqual(asked, {
    idElseUser: camille.id,
    dataUser: { idUser: camille.id, pseudoUser: 'camille', profileImg: 'camille.svg' },
  });
  const { partyID } = await hugo.ask(actions, { action: 'setParty', idElseUser: camille.id });
  const start = { idUserSend: hugo.id, idElseUser: camille.id, partyID, pseudoUser: 'hugo' };
  hugo.line.emit('TTT_set_party', { data: start });
  assert.deepEqual(await camille.hear('TTT_set_party'), start);

  const intrusion = await nora.ask(actions, { action: 'setParty', idElseUser: camille.id });
  assert.equal(intrusion.statusCode, 403);
  play(nora, partyID, 0, 0);
  nora.line.emit('TTT_play', { data: { idUser: camille.id, partyID, cellCol: 0, cellRow: 1 } });
  nora.line.emit('TTT_DELETE_PLAYER', { data: { idUser: camille.id } });
  await nora.ask(actions, { action: 'setPartyWinner', partyID, id_winner: nora.id });

  const move = play(camille, partyID, 2, 1);
  assert.deepEqual(await hugo.hear('TTT_play'), move);
  camille.line.close();
  assert.deepEqual(await hugo.hear('TTT_DELETE_PLAYER'), { idUser: camille.id });
  assert.deepEqual([...camille.heard, ...nora.heard, ...hugo.heard], []);

  const victory = { action: 'setPartyWinner', partyID, id_winner: hugo.id, giveUp: 1 };
  await hugo.ask(actions, { ...victory, idElseUser: camille.id });
  const stats = await hugo.ask(actions, { action: 'getStatsUsers', idElseUser: camille.id });
  assert.deepEqual(stats.statsUserSession, { totalWin: 1, nbParties: 1, rank: 1, winAgainst: 1 });
  assert.equal((await camille.ask(home, { action: 'loadHome' })).hasPenality, 1);
});

test('a sample member plays with who waits alone, and knows the board when they come back', async () => {
  await tell('switches', { pace: 0.01 });
  seek(camille);
  const { idUser, idElseUser } = await camille.hear('TTT_RECEIVE_PLAYER_TO_PLAY');
  assert.equal(idUser, camille.id);
  accept(camille, idElseUser);
  const { partyID } = await camille.hear('TTT_set_party');

  const board = [0, 1, 2].map(() => ['', '', ''] as unknown[]);
  for (let turn = 0; turn < 2; turn += 1) {
    const column = board.findIndex((cells) => cells.includes(''));
    const row = board[column]!.indexOf('');
    play(camille, partyID, column, row);
    board[column]![row] = camille.id;
    const answer = await camille.hear('TTT_play');
    const [cellCol, cellRow] = [Number(answer.cellCol), Number(answer.cellRow)];
    assert.equal(board[cellCol]![cellRow], '');
    board[cellCol]![cellRow] = idElseUser;
  }

  camille.line.close();
  await camille.connect();
  camille.line.emit('TTT_ASK_INFOS_CURRENT_PARTY', { data: { idUser: camille.id, idElseUser } });
  const { infosParty } = await camille.hear('TTT_SENDED_INFOS_CURRENT_PARTY');
  assert.deepEqual(infosParty, { isUserTurn: true, timer: 30, dataCells: board, partyStatus: 2 });
});
