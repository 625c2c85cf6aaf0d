import assert from 'node:assert/strict';
import { test } from 'node:test';
import { writeTexts } from '../../platform/storage';
import { id, record, text } from '../net/shapes';
import { chatStore } from './chatStore';
import { fromService } from './mergeMessages';

const visit = () => chatStore('tried', record({ id, type: text, message: text }));

test('what an earlier version couldn’t send keeps its place', async () => {
  const failed = { id: 31_000_000, tempID: 31_000_000, type: 'text', message: 'Non', msgStatus: 0 };
  const datas = [{ id: '9' }, failed, { id: '4' }, { id: '2' }];
  await writeTexts({ tried: JSON.stringify([{ idUser: 'nora', datas }]) });
  const chats = visit();
  await chats.recallMessages('nora');
  assert.deepEqual(
    chats.messagesOf('nora').map(({ after }) => after),
    [0, 4, 0, 0],
  );
});

test('what hadn’t arrived as a phone ended the app is still there once that has cleared its files away', async (t) => {
  const shelves = new Map<string, Map<string, string>>();
  const caches = {
    async open(owner: string) {
      const shelf = shelves.get(owner) ?? new Map<string, string>();
      shelves.set(owner, shelf);
      return {
        put: async (name: string, file: Response) => shelf.set(name, await file.text()),
        keys: async () => [...shelf.keys()].map((name) => ({ url: `/${name}` })),
        match: async ({ url }: { url: string }) => new Response(shelf.get(url.slice(1))),
      };
    },
    delete: async (owner: string) => shelves.delete(owner),
  };
  Object.assign(globalThis, { caches });
  t.after(() => Reflect.deleteProperty(globalThis, 'caches'));
  t.mock.method(globalThis, 'fetch', async (uri: string) => new Response(`what lies at ${uri}`));

  const file = { uri: 'file:///cache/photo.jpg', name: 'photo.jpg', type: 'image/jpeg' };
  const written = { id: '7', type: 'image', message: '', tempID: 7, file, after: 0 } as const;
  const before = visit();
  const newer = Array.from({ length: 60 }, (_, n) => ({
    ...written,
    ...fromService,
    id: `${99 - n}`,
  }));
  before.changeMessages('hugo', () => [...newer, { ...written, status: 'waiting' }]);
  before.keepMessages('hugo');
  await new Promise((resolve) => setTimeout(resolve, 50));

  const after = visit();
  await after.recallMessages('hugo');
  const message = after.messagesOf('hugo').at(-1);
  t.mock.restoreAll();
  const kept = await (await fetch(message!.file!.uri)).text();
  assert.equal(kept, 'what lies at file:///cache/photo.jpg');
});
