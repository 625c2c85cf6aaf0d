import assert from 'node:assert/strict';
import { test } from 'node:test';
import { freeSpot } from './spots';

const long =
  'Une phrase qui tient sur trois lignes, parce que la soirée était vraiment très longue';

test('new layers lie free of the others, between the head and the foot of the viewer', () => {
  const layers = { texts: [] as object[], gifs: [], poll: [] };
  const heights = ['Un', long, 'Trois'].map((text) => {
    const style = freeSpot(layers, false, 'texts', { text });
    layers.texts.push({ text, style });
    return style.y;
  });
  const poll = freeSpot(layers, false, 'poll', { question: 'On rentre quand ?' });
  assert.equal(String([...heights, poll.y]), '0,-80,60,180');

  // Over a video they rest at its upper left corner.
  const empty = { texts: [], gifs: [], poll: [] };
  assert.deepEqual(freeSpot(empty, true, 'gifs', {}), { x: 135, y: 320, scale: 1 });
});
