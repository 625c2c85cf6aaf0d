import assert from 'node:assert/strict';
import { test } from 'node:test';
import { ownName, pictureBy, typeByName } from './mediaType';

test('a file without a type has that of its name, and none leaves its folder', () => {
  assert.equal(typeByName('VID_2026.final.MOV'), 'video/quicktime');
  assert.equal(typeByName('photo.jpeg'), 'image/jpeg');
  assert.equal(typeByName('notes.txt'), '');
  assert.equal(typeByName('mp4'), '');
  assert.equal(ownName('../../databases/session.jpg'), 'session.jpg');
  assert.equal(ownName('C:\\Photos\\plage.png'), 'plage.png');
  assert.equal(ownName('../'), 'media');
});

test('a picture is known by what it holds', () => {
  const starts: [string, ReturnType<typeof pictureBy>][] = [
    ['GIF89a\x01\0\x01\0', 'gif'],
    ['\xFF\xD8\xFF\xE1\x0C\x10Exif\0\0', 'photo'],
    ['\0\0\0\x18ftypheic', 'photo'],
    ['RIFF\n\x10\0\0WEBP', 'photo'],
    ['RIFF\n\x10\0\0WAVE', undefined],
    ['\0\0\0\x18ftypmp42', undefined],
    ['', undefined],
  ];
  for (const [start, kind] of starts) assert.equal(pictureBy(start), kind, start);
});
