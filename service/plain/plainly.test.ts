import assert from 'node:assert/strict';
import { test } from 'node:test';
import { features } from '../features/table';
import { Fields } from '../fields';
import { readKey } from '../routes';
import { wordsOf } from './plainly';

test('of each path that the service answers it is known what the real one says', () => {
  // Pages of its own, another service's, and what each service counts by names of its own.
  const others = /^\/(ask|v1\/|app\/admin\/stats\.php)/;
  const keys = Object.values(features).flatMap(({ members = {}, open = {} }) =>
    Object.keys({ ...members, ...open }),
  );
  const unknown = keys.filter((key) => {
    if (others.test(key)) return false;
    const { path, wants } = readKey(key);
    const fields = new Fields(
      Object.fromEntries(wants.map(([name, value]) => [name, value || '1'])),
    );
    return wordsOf(path, fields) === undefined;
  });
  assert.deepEqual(unknown, []);
});
