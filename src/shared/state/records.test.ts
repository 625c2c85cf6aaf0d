import assert from 'node:assert/strict';
import { test } from 'node:test';
import { DataUser, UserInfos } from './records';
import { LoneStory } from './stories';

test('a record that lacks what it can do without is still read', () => {
  const song = (music: unknown) => UserInfos({ id: 1, music })?.music;
  assert.deepEqual([song(null), song('-1'), song('{"title":"A"}')], [null, '-1', '-1']);

  assert.equal(DataUser({ isHidden: 1, id_user: 5 })?.isHidden, true);
  assert.equal(DataUser({ pseudo: 'tom' }), undefined);

  const story = { id: 3, idUser: 5 };
  const author = { pseudo: 'lea', profile_img: 'l.png' };
  const inBar = LoneStory({ id_user: 5, ...author, stories: [{ story }] });
  assert.deepEqual([inBar?.id, inBar?.pseudo], ['3', 'lea']);
  assert.deepEqual(LoneStory({ ...story, ...author }), inBar);
});
