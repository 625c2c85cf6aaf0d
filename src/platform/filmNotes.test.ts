import assert from 'node:assert/strict';
import { test } from 'node:test';
import { deleteFile } from './files';
import { blobFile } from './blobFile';
import { copyForOthers } from './copyForOthers';

const box = (kind: string, ...parts: (Buffer | string)[]) => {
  const body = Buffer.concat(parts.map((part) => Buffer.from(part)));
  const head = Buffer.alloc(8);
  head.writeUInt32BE(body.length + 8);
  head.write(kind, 4, 'latin1');
  return Buffer.concat([head, body]);
};
const place = '+48.8584+002.2945/';

test('a film leaves without the place where it was taken, and stays as long as it was', async () => {
  const film = (note: string) =>
    Buffer.concat([
      box('ftyp', 'qt  '),
      box(
        'moov',
        box('mvhd', 'head'),
        box('trak', box('udta', note), box('mdia', 'data')),
        box('meta', note),
      ),
      box('uuid', note),
      box('mdat', 'seen and heard'),
    ]);
  const empty = Buffer.alloc(place.length).toString();
  const expected = film(empty)
    .toString('latin1')
    .replace(/udta|meta|uuid/g, 'free');

  const sent = await copyForOthers({
    ...blobFile(new Blob([film(place)]), 'film.mov'),
    type: 'video/quicktime',
  });
  assert.ok(sent);
  const bytes = await (await fetch(sent.uri)).arrayBuffer();
  assert.equal(Buffer.from(bytes).toString('latin1'), expected);
  await deleteFile(sent);
});
