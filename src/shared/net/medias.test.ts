import assert from 'node:assert/strict';
import { test } from 'node:test';
import { findFilm } from './medias';

const cases: [there: string[], found: string | null, asked: number][] = [
  [['480p', '360p'], '480p', 1],
  [['360p'], '360p', 2],
  [[], null, 3],
];

for (const [there, found, asked] of cases) {
  test(`of a video in ${there.join(' and ') || 'no size'}, ${found ?? 'nothing'} is played`, async (t) => {
    const { mock } = t.mock.method(globalThis, 'fetch', async (film: string) => {
      const status = there.some((size) => film === `films/7/play_${size}.mp4`) ? 200 : 404;
      return new Response('', { status });
    });
    assert.equal(await findFilm('films/7'), found && `films/7/play_${found}.mp4`);
    assert.equal(mock.callCount(), asked);
  });
}
