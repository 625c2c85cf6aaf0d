import assert from 'node:assert/strict';
import { test } from 'node:test';
import { ownName, typeByName } from './mediaType';

test('a file without a type has that of its name, and none leaves its folder', () => {
  assert.equal(typeByName('VID_2026.final.MOV'), 'video/quicktime');
  assert.equal(typeByName('photo.jpeg'), 'image/jpeg');
  assert.equal(typeByName('notes.txt'), '');
  assert.equal(typeByName('mp4'), '');
  assert.equal(ownName('../../databases/session.jpg'), 'session.jpg');
  assert.equal(ownName('C:\\Photos\\plage.png'), 'plage.png');
  assert.equal(ownName('../'), 'media');
});
