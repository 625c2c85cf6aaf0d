import assert from 'node:assert/strict';
import { test } from 'node:test';
import { arrived, asking, failed, noPages, ownKeys, rowKey, withChange } from './pages';

const keyOf = (row: string) => row;

test('a list grows without doubles, ends on a page without news, and survives a lost page', () => {
  let pages = arrived(asking<string>(noPages, true), true, ['a', 'b', 'b'], 20, keyOf);
  assert.deepEqual([pages.rows, pages.offset, pages.atEnd], [['a', 'b'], 20, false]);

  pages = failed(asking(pages, false));
  assert.deepEqual([pages.rows, pages.status, pages.isNextLost], [['a', 'b'], 'ready', true]);

  pages = arrived(asking(pages, false), false, ['b', 'c'], 20, keyOf);
  assert.deepEqual([pages.rows, pages.offset, pages.atEnd], [['a', 'b', 'c'], 40, false]);

  const { rows } = pages;
  pages = arrived(asking(pages, false), false, ['a'], 20, keyOf);
  // Other rows would have the list ask again at once, where it has no end.
  assert.deepEqual([pages.atEnd, pages.rows === rows], [true, true]);

  pages = asking(pages, true);
  assert.deepEqual([pages.refreshing, pages.rows.length], [true, 3]);
  // Whoever reads on meanwhile has asked in vain for what comes next.
  assert.notEqual(failed(pages).rows, pages.rows);
  pages = arrived(pages, true, ['z'], 20, keyOf);
  assert.deepEqual([pages.rows, pages.offset, pages.atEnd], [['z'], 20, false]);

  assert.equal(failed(asking(noPages, true)).status, 'failed');
});

test('what was written while a first page was under way stands on it, and not on the one after', () => {
  const write = (rows: string[]) => ['new', ...rows];
  let pages = arrived(withChange(asking<string>(noPages, true), write), true, ['a'], 20, keyOf);
  assert.deepEqual(pages.rows, ['new', 'a']);
  pages = arrived(asking(withChange(pages, write), true), true, ['a'], 20, keyOf);
  assert.deepEqual(pages.rows, ['a']);
});

test('whoever stays nameless is somebody else in each row', () => {
  const page = [{ id: '7' }, { id: '0', isHidden: true }, { id: '7' }, { id: '0', isHidden: true }];
  const { rows } = arrived(noPages, true, page, 20, rowKey);
  assert.deepEqual(rows, [page[0], page[1], page[3]]);
  assert.equal(new Set(rows.map(rowKey)).size, 3);
});

test('two rows of one key in a list that comes whole are told apart', () => {
  const [one, other, twin] = [{ id: '7' }, { id: '8' }, { id: '7' }];
  const keyOf = ownKeys([one, other, twin], rowKey);
  assert.deepEqual([one, other].map(keyOf), ['7', '8']);
  assert.ok(!['7', '8'].includes(keyOf(twin)));
  assert.equal(ownKeys([one, other], rowKey), rowKey);
});
