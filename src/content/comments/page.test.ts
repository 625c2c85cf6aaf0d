import assert from 'node:assert/strict';
import { test } from 'node:test';
import { FirstPage } from './page';

test('a content’s own page shows a post also where the service calls it by another name', () => {
  const post = { id: 5, index: 'a', id_user: 102, subject: 'Bonjour', comments: null };
  for (const typeContent of ['opinion', 'likeornot']) {
    const named = { ...post, typeContent };
    const page = FirstPage([{ ...named, contentsThread: [{ ...named, id: 6 }] }])?.page;
    const shown = [page?.content, ...(page?.about.contentsThread ?? [])];
    assert.deepEqual(
      shown.map((content) => content?.typeContent),
      ['opinion', 'opinion'],
    );
  }
});
