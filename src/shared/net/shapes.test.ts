import assert from 'node:assert/strict';
import { test } from 'node:test';
import { flag, id, nameText, record, text, whole } from './shapes';

test('what a name or a text turns round ends with it', () => {
  const cases: [unknown, string, string][] = [
    ['Zoé', 'Zoé', 'Zoé'],
    ['\u202Eoguh', '\u202Eoguh\u202C', '\u202Eoguh\u202C'],
    ['\u2067a\u202Eb\u2069c', '\u2067a\u202Eb\u2069c', '\u2067a\u202Eb\u2069c'],
    ['\u2069\u202C\u2068a', '\u2069\u202C\u2068a\u2069', '\u2069\u202C\u2068a\u2069'],
    ['\u200Foguh', '\u200Foguh', '\u200E\u2068\u200Foguh\u2069'],
    ['نور', 'نور', '\u200E\u2068نور\u2069'],
    ['Nora\u3000\u3000\u2800 \u200B', 'Nora\u3000\u3000\u2800 \u200B', 'Nora'],
    ['Nora \u200C \u200E \uFE0F .', 'Nora \u200C \u200E \uFE0F .', 'Nora\u200C\u200E\uFE0F .'],
    ['👩‍👧 Zoé\u00a0Luz', '👩‍👧 Zoé\u00a0Luz', '👩‍👧 Zoé Luz'],
  ];
  for (const [said, asText, asName] of cases) {
    assert.equal(text(said), asText);
    assert.equal(nameText(said), asName);
    // The device keeps what was read, and reads it again.
    assert.equal(nameText(asName), asName);
  }
});

test('a record goes back as it came, and a changed one with what the app doesn’t know', () => {
  const came = { id: 5, private: '0', more: { rounds: [null, 3] } };
  const quiz = whole(record({ id, private: flag, mini: flag }))(came)!;
  assert.equal(quiz.private, false);
  const sent = (value: object) => JSON.parse(JSON.stringify({ value })).value;
  assert.deepEqual(sent(quiz), came);
  assert.deepEqual(sent({ ...quiz, id: '6' }), { ...came, id: '6', private: false, mini: false });
});
