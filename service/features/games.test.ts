/*
 * Runs a real service with two phones to check that closing a connection ends both the search for
 * a party and the invitations sent.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { control, Phone } from '../phone';
import { startService } from '../server';

test('who looks for a party is announced until they are gone, and invites nobody any more then', async () => {
  const service = await startService({ controls: true });
  // At pace 0 the wait before an absent member's invitations lapse shrinks to nothing, so the test
  // needn't sit through it.
  await control(service, 'switches', { pace: 0 });
  const [camille, hugo] = [await Phone.of('camille', service), await Phone.of('hugo', service)];
  const notice = { type: 'add', idUser: camille.id, game: 'tictactoe' };

  camille.line.emit('tovregame_user_search_party', { data: notice });
  assert.deepEqual(await hugo.hear('tovregame_user_search_party'), notice);
  const invited = { action: 'invitToPlay', idElseUser: hugo.id, game: 'uno' };
  await camille.ask('/app/games/tovregameActions.php', invited);
  // Asks the service anew at each call, so the same function shows the list before and after the
  // line closes.
  const inviters = async () => {
    const reply = await hugo.ask('/app/games/tovregameShow.php', { showMainPage: 1 });
    return (reply.pendingInvitations as { idUser: number }[]).map(({ idUser }) => idUser);
  };
  assert.deepEqual(await inviters(), [camille.id]);
  camille.line.close();
  const end = { type: 'delete', idUser: camille.id };
  // Hearing the end first makes sure the service has dealt with the closed line before the list is
  // read again.
  assert.deepEqual(await hugo.hear('tovregame_user_search_party'), end);
  assert.deepEqual(await inviters(), []);
  await service.close();
});
