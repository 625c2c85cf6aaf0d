import assert from 'node:assert/strict';
import { test } from 'node:test';
import { hashtagsIn, typedHashtag, typedMention, withHashtag, withMention } from './typedTags';

const typed = [
  { text: '', mention: '', hashtag: '' },
  { text: '@', mention: '', hashtag: '' },
  { text: '#', mention: '', hashtag: '' },
  { text: '@hu', mention: '@hu', hashtag: '' },
  { text: 'Salut @hu', mention: ' @hu', hashtag: '' },
  { text: 'Salut @hugo @no', mention: ' @no', hashtag: '' },
  { text: 'Salut @hugo ', mention: '', hashtag: '' },
  { text: 'écris à hugo@rozider', mention: '', hashtag: '' },
  { text: 'Vive #l’é', mention: '', hashtag: '' },
  { text: 'Vive #été', mention: '', hashtag: 'été' },
  { text: 'Vive #été !', mention: '', hashtag: '' },
];

for (const { text, mention, hashtag } of typed) {
  test(`what is searched while "${text}" is typed`, () => {
    assert.equal(typedMention(text), mention);
    assert.equal(typedHashtag(text), hashtag);
  });
}

test('a choice completes the end of the text alone', () => {
  assert.equal(withMention('@hu et @hu', ' hugo '), '@hu et @hugo');
  assert.equal(withHashtag('#foot ou #foot', 'football'), '#foot ou #football ');
});

test('hashtags are found wherever they stand, also twice', () => {
  assert.deepEqual(hashtagsIn('#été,#Été #été2'), ['#été', '#Été', '#été']);
});
