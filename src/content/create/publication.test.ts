import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Media } from '../../platform/media.types';
import type { Form } from './form';
import { emptyForm, shownAnswers, withPhotosNumber } from './form';
import { isComplete, publicationOf } from './publication';

const photo = (name: string): Media => ({
  uri: `blob:${name}`,
  name,
  type: 'image/png',
  width: 4,
  height: 3,
});
const film = { uri: 'blob:film', name: 'film.mp4', type: 'video/mp4', width: 4, height: 3 };
const voice = { uri: 'blob:voice', name: 'vocal.m4a', type: 'audio/mp4', milliseconds: 1 };
const gif = { id: '1', title: '', url: 'https://gifs/1.gif', preview: '', ratio: 1 };

/** A form in which everything is filled, whatever the kind: only what the kind shows may be sent. */
const full: Form = {
  ...emptyForm,
  subject: 'Été & #été avec @hugo, @nora ?',
  answers: ['Oui', 'Non', '', 'Peut-être', '', ''],
  photos: [photo('1'), null, photo('3'), photo('4')],
  photosNumber: 3,
  media: film,
  voice,
  gif,
};
const common = {
  privateContent: 'false',
  colorContent: 0,
  age: '4',
  anonymous: false,
  hashtags: { 0: '#été' },
  question: '%C3%89t%C3%A9%20%26%20%23%C3%A9t%C3%A9%20avec%20%40hugo%2C%20%40nora%20%3F',
  userIdentify: ' @hugo, @nora',
};

const sent = {
  poll: {
    fields: {
      ...common,
      typeContent: 'poll',
      mediaType: 'video',
      answer1: 'Oui',
      answer2: 'Non',
      answer3: '',
      answer4: 'Peut-%C3%AAtre',
      answer5: '',
      answer6: '',
      limitContent: '0',
    },
    files: { mediaContent: film },
  },
  poll_photos: {
    fields: { ...common, typeContent: 'poll_photos', nbPhotosChoosen: 3 },
    files: { photo1: photo('1'), photo3: photo('3') },
  },
  opinion: {
    fields: {
      ...common,
      typeContent: 'opinion',
      mediaType: 'video',
      emojiReactType: 0,
      selectedEmojiPack: 0,
      gif: gif.url,
    },
    files: { mediaContent: film, audio: { uri: 'blob:voice', name: '.mp3', type: 'audio/*' } },
  },
  question: {
    fields: { ...common, typeContent: 'question', mediaType: 'video' },
    files: { mediaContent: film },
  },
} as const;

for (const kind of ['poll', 'poll_photos', 'opinion', 'question'] as const) {
  test(`what a ${kind} sends`, () => {
    const { fields, files } = publicationOf({ ...full, kind }, 30);
    assert.deepEqual(present(fields), sent[kind].fields);
    assert.deepEqual(present(files), sent[kind].files);
  });
}

function present(fields: object = {}) {
  return Object.fromEntries(Object.entries(fields).filter(([, value]) => value !== undefined));
}

test('visibility and age as the service reads them', () => {
  const fieldsOf = (visibility: Form['visibility'], age: number | null) => {
    const { fields } = publicationOf({ ...emptyForm, visibility }, age);
    return [fields?.privateContent, fields?.anonymous, fields?.age];
  };
  assert.deepEqual(fieldsOf('open', null), ['false', false, '']);
  assert.deepEqual(fieldsOf('public', 0), ['0', false, '1']);
  assert.deepEqual(fieldsOf('private', 15), ['1', false, '2']);
  assert.deepEqual(fieldsOf('anonymous', 18), ['false', true, '3']);
});

test('signed and anonymous contents never stand in one thread', () => {
  const parentOf = (isHidden: boolean, visibility: Form['visibility']) => {
    const continued = { id: '7', anonymous: isHidden } as Form['continued'];
    return publicationOf({ ...emptyForm, visibility, continued }, null).fields?.threadParent;
  };
  assert.deepEqual([parentOf(true, 'anonymous'), parentOf(false, 'private')], ['7', '7']);
  assert.deepEqual(
    [parentOf(true, 'public'), parentOf(false, 'anonymous')],
    [undefined, undefined],
  );
});

const complete: [string, Partial<Form>, boolean][] = [
  ['an empty post', {}, false],
  ['a voice alone', { voice }, true],
  ['a GIF alone', { gif }, true],
  ['a question with nothing but a video', { kind: 'question', media: film }, false],
  ['a poll without its second answer', { kind: 'poll', subject: '?', answers: ['a'] }, false],
  ['a poll', { kind: 'poll', subject: '?', answers: ['a', 'b'] }, true],
  ['a duel without photos: the service decides', { kind: 'poll_photos', subject: '?' }, true],
];

for (const [name, form, expected] of complete) {
  test(`${name} ${expected ? 'can' : 'can’t'} be published`, () => {
    assert.equal(isComplete({ ...emptyForm, ...form }), expected);
  });
}

test('no answer stays hidden, and a smaller duel forgets its last photos', () => {
  assert.equal(shownAnswers(['a', 'b', '', 'd', '', '']), 5);
  const smaller = withPhotosNumber(withPhotosNumber({ ...full, photosNumber: 4 }, 2), 4);
  assert.deepEqual(smaller.photos.slice(2), [null, null]);
});
