import assert from 'node:assert/strict';
import { test } from 'node:test';
import { fitting } from './fitting';

const chat = (idUser: string, letters: number) => ({
  idUser,
  datas: Array.from({ length: 40 }, (_, id) => ({ id, message: 'x'.repeat(letters) })),
});

test('whoever writes without end costs the other chats nothing', () => {
  const chats = [chat('1', 60), chat('2', 50_000), chat('3', 60)];
  const text = fitting(chats);
  assert.ok(text.length <= 600_000);
  const [first, flooded, last] = JSON.parse(text) as typeof chats;
  assert.deepEqual([first, last], [chats[0], chats[2]]);
  assert.deepEqual(flooded!.datas, chats[1]!.datas.slice(0, 10));
});
