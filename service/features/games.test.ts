import assert from 'node:assert/strict';
import { test } from 'node:test';
import { Phone } from '../phone';
import { startService } from '../server';

test('who looks for a party is announced until they are gone', async () => {
  const service = await startService();
  const [camille, hugo] = [await Phone.of('camille', service), await Phone.of('hugo', service)];
  const notice = { type: 'add', idUser: camille.id, game: 'tictactoe' };

  camille.line.emit('tovregame_user_search_party', { data: notice });
  assert.deepEqual(await hugo.hear('tovregame_user_search_party'), notice);
  camille.line.close();
  const end = { type: 'delete', idUser: camille.id };
  assert.deepEqual(await hugo.hear('tovregame_user_search_party'), end);
  await service.close();
});
