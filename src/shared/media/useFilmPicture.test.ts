import assert from 'node:assert/strict';
import { test } from 'node:test';
import { filmHosts } from '../net/medias';
import { endSession } from '../net/session';
import { seekFilms } from './useFilmPicture';

const film = 'https://films.example/7';

test('where films lie is looked for among the latest contents, once, until an answer has come', async (t) => {
  const rows = [{}, { file: film }, { file: 'https://other.example/8' }];
  const pages = rows.map((row, place) => [
    { typeContent: 'poll', id: place, id_user: 3, index: `poll-${place}`, ...row },
  ]);
  let isThere = false;
  const { mock } = t.mock.method(globalThis, 'fetch', async () => {
    if (!isThere) throw new Error('No line');
    return new Response(JSON.stringify({ lastContents: pages.shift() ?? [] }));
  });
  await seekFilms();
  assert.equal(mock.callCount(), 1);
  isThere = true;
  await Promise.all([seekFilms(), seekFilms()]);
  assert.deepEqual(filmHosts.get(), ['films.example']);
  assert.equal(mock.callCount(), 3);

  // A service without films isn't asked again by each film from elsewhere.
  endSession();
  filmHosts.clear();
  pages.length = 0;
  await seekFilms();
  await seekFilms();
  assert.equal(mock.callCount(), 4);
});
