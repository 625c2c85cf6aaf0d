/*
 * Plays tic-tac-toe against a running service as the app would, with a `Phone` for each member,
 * and checks what the lines bring and what the requests answer. The tests share one service, reset
 * before each of them, so they can't run side by side. `seek` brings a proposal, `accept` leads to
 * a party, and `play` sends moves under its `partyID`. What a phone hears is awaited step by step,
 * so the order of the calls matters.
 */
import assert from 'node:assert/strict';
import { after, before, beforeEach, test } from 'node:test';
import { control, Phone } from '../phone';
import type { Service } from '../server';
import { startService } from '../server';

let service: Service;
let camille: Phone;
before(async () => (service = await startService({ controls: true })));
after(() => service.close());
// The reset comes first, so that the phone belongs to the fresh world and not to the one before
// it.
beforeEach(async () => {
  await control(service, 'reset');
  camille = await Phone.of('camille', service);
});

const actions = '/app/games/tictactoeActions.php';
const seek = ({ line, id }: Phone) =>
  line.emit('TTT_SET_NEW_PLAYER_LOBBY', { data: { idUser: id } });
const accept = ({ line, id }: Phone, other: unknown) =>
  line.emit('TTT_SEND_READY_TO_PLAY', { idUser: id, idElseUser: other, dataUser: {} });
/**
 * Gives back what it sent, since the service passes a move on unchanged and the tests compare the
 * two.
 */
const play = ({ line, id }: Phone, partyID: unknown, cellCol: number, cellRow: number) => {
  const data = { idColumn: 1, cellCol, cellRow, idUser: id, partyID };
  line.emit('TTT_play', { data });
  return data;
};
async function figuresOf(member: Phone, other: Phone) {
  const { statsUserSession } = await member.ask(actions, {
    action: 'getStatsUsers',
    idElseUser: other.id,
  });
  return statsUserSession as Record<'totalWin' | 'nbParties' | 'winAgainst' | 'rank', number>;
}

test('two who look for an opponent meet, play and part; a stranger changes nothing', async () => {
  const [hugo, nora] = [await Phone.of('hugo', service), await Phone.of('nora', service)];
  seek(camille);
  seek(hugo);
  const proposal = await camille.hear('TTT_RECEIVE_PLAYER_TO_PLAY');
  // Which of the two is asked first isn't fixed here, so the roles are read from the proposal.
  const [first, host] = proposal.idUser === camille.id ? [camille, hugo] : [hugo, camille];
  assert.deepEqual(proposal, { idUser: first.id, idElseUser: host.id });
  accept(first, host.id);
  const { username } = first;
  // Taken before any result is told, so that the check at the end needs no known starting figures.
  const earlier = await figuresOf(host, first);
  assert.deepEqual(await host.hear('TTT_ASK_TO_PLAY'), {
    idElseUser: first.id,
    dataUser: { idUser: first.id, pseudoUser: username, profileImg: `${username}.svg` },
  });
  const { partyID } = await host.ask(actions, { action: 'setParty', idElseUser: first.id });
  const start = { idUserSend: host.id, idElseUser: first.id, partyID, pseudoUser: host.username };
  host.line.emit('TTT_set_party', { data: start });
  assert.deepEqual(await first.hear('TTT_set_party'), start);

  const intrusion = await nora.ask(actions, { action: 'setParty', idElseUser: first.id });
  assert.equal(intrusion.statusCode, 403);
  // Nora has no part in this game: she plays, plays under another's id, sends that player away and
  // names herself the winner. The next move that both players hear must still be the real one.
  play(nora, partyID, 0, 0);
  nora.line.emit('TTT_play', { data: { idUser: first.id, partyID, cellCol: 0, cellRow: 1 } });
  nora.line.emit('TTT_DELETE_PLAYER', { data: { idUser: first.id } });
  await nora.ask(actions, { action: 'setPartyWinner', partyID, id_winner: nora.id });

  const move = play(first, partyID, 2, 1);
  // Whoever plays hears their own move as well.
  for (const phone of [host, first]) assert.deepEqual(await phone.hear('TTT_play'), move);
  first.line.close();
  assert.deepEqual(await host.hear('TTT_DELETE_PLAYER'), { idUser: first.id });
  // Empty lists mean that every message was one awaited above, so nothing of Nora's got through.
  assert.deepEqual([...first.heard, ...nora.heard, ...host.heard], []);

  // In some games the loser's phone may be the one that tells.
  await first.ask(actions, { action: 'setPartyWinner', partyID, id_winner: host.id, giveUp: 1 });
  const now = await figuresOf(host, first);
  assert.deepEqual(
    [now.totalWin, now.nbParties, now.winAgainst],
    [earlier.totalWin + 1, earlier.nbParties + 1, earlier.winAgainst + 1],
  );
  // The home of the game ranks by the same victories.
  const home = await host.ask('/app/games/tictactoeShow.php', { action: 'loadHome' });
  const [own] = home.rankHimself as Record<string, unknown>[];
  assert.deepEqual([own?.cnt, own?.rank], [now.totalWin, now.rank]);
  const { hasPenality } = await first.ask('/app/games/tictactoeShow.php', { action: 'loadHome' });
  // `first` sent `giveUp` with the result, and so carries the penalty.
  assert.equal(hasPenality, 1);
});

test('a sample member plays with who waits alone, and knows the board when they come back', async () => {
  await control(service, 'switches', { pace: 0.01 });
  seek(camille);
  const { idUser, idElseUser } = await camille.hear('TTT_RECEIVE_PLAYER_TO_PLAY');
  assert.equal(idUser, camille.id);
  accept(camille, idElseUser);
  const { partyID } = await camille.hear('TTT_set_party');

  // Columns first, then rows, like `dataCells` in the snapshot.
  const board = [0, 1, 2].map(() => ['', '', ''] as unknown[]);
  // Two turns leave two marks each, one short of a line, so the game can't be won yet and it is
  // Camille's turn again.
  for (let turn = 0; turn < 2; turn += 1) {
    const column = board.findIndex((cells) => cells.includes(''));
    const row = board[column]!.indexOf('');
    const own = play(camille, partyID, column, row);
    assert.deepEqual(await camille.hear('TTT_play'), own);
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

test('who plays on one phone and looks for an opponent on another is refused, and plays on', async () => {
  await control(service, 'switches', { pace: 0.01 });
  seek(camille);
  const { idElseUser } = await camille.hear('TTT_RECEIVE_PLAYER_TO_PLAY');
  accept(camille, idElseUser);
  const { partyID } = await camille.hear('TTT_set_party');
  const tablet = await Phone.of('camille', service);
  seek(tablet);
  await tablet.hear('TTT_PLAYS_ELSEWHERE');
  // Taking the tablet out of the lobby must not free the phone's party: the second search is
  // refused like the first.
  tablet.line.emit('TTT_DELETE_PLAYER', { data: { idUser: tablet.id } });
  seek(tablet);
  await tablet.hear('TTT_PLAYS_ELSEWHERE');
  const own = play(camille, partyID, 0, 0);
  assert.deepEqual(await camille.hear('TTT_play'), own);
  // Telling a result ends the party, which frees the member: the same tablet now gets a proposal.
  await camille.ask(actions, { action: 'setPartyWinner', partyID, id_winner: 0 });
  seek(tablet);
  await tablet.hear('TTT_RECEIVE_PLAYER_TO_PLAY');
});
