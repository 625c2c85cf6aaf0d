/*
 * Checks that `areCounted` accepts texts in which digits alone have changed, and refuses added or
 * unchanged ones.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { areCounted } from './spokenWords';

test('a clock is told from what else changes', () => {
  // 12 and 9 both become 0 before they are compared, so losing a digit doesn't matter.
  const cases: [before: string[], words: string[], isClock: boolean][] = [
    [['Début dans 12 secondes'], ['Début dans 9 secondes'], true],
    [['En attente'], ['En attente', 'Début dans 12 secondes'], false],
    [["C'est à ton tour"], ["C'est à ton tour"], false],
    [[], ['12'], false],
  ];
  for (const [before, words, isClock] of cases) {
    assert.equal(areCounted(words, before), isClock, words.join());
  }
});
