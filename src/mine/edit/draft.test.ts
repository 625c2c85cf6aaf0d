import assert from 'node:assert/strict';
import { test } from 'node:test';
import { UserInfos } from '../../shared/state/records';
import type { Changes } from './draft';
import { changesIn, draftOf, emptyPlace, errorsIn, formOf, savedAsSeen, savedIn } from './draft';

const infos = UserInfos({
  id: 101,
  nom: 'Camille',
  bio: 'Rando : jamais.',
  city: 'Lyon',
  birthdate: { int: '2003-04-18', string: '18 avril 2003', age: 22 },
  sex: { gender: 'F', string: 'Femme' },
  profile_img: 'camille.svg',
  profile_img2: 'cat.svg',
  profile_outline_color: 1,
})!;
const photo = { uri: 'file:photo', name: 'IMG_1.jpg', type: 'image/jpeg' };

test('only what differs is sent, each thing under the name by which the service takes it', () => {
  const cases: [edits: Changes, fields: object, files?: object][] = [
    [{ nom: 'Camille', profile_outline_color: 1, sex: 'F', snapchat: '' }, {}],
    [{ nom: 'Zoé & Léa' }, { name: 'Zo%C3%A9%20%26%20L%C3%A9a' }],
    [
      { nom: '  ', bio: '', city: '' },
      { nameDelete: 'delete', bioDelete: '', cityDelete: 'delete' },
    ],
    [
      { birthdate: '14-03-2003', sex: null },
      { birthdate: '14-03-2003', genderDelete: 'delete' },
    ],
    [
      { profile_outline_color: 0, name_color: '#00ff99' },
      { outlineColor: '0', nameColor: '#00ff99' },
    ],
    [
      { profile_img: null, profile_img2: null },
      { profileImgDelete: 'delete', profileImgDelete2: 'delete' },
    ],
    [{ profileCover: photo }, {}, { profileCover: { ...photo, name: 'default' } }],
    [{ bio_audio: photo }, {}, { audio: { uri: photo.uri, name: 'audio/.mp3', type: 'audio/*' } }],
  ];
  for (const [edits, fields, files = {}] of cases) {
    const form = formOf(changesIn(infos, edits));
    assert.deepEqual(form, { fields: { type: 'multiple', fromSettings: 1, ...fields }, files });
  }
});

test('the record holds what the service has made of the changes', () => {
  const changes = {
    nom: ' Camille M. ',
    bio: '',
    birthdate: '14-03-2003',
    sex: null,
    profile_img: null,
    profile_img3: photo,
    profile_outline_color: 7,
  };
  const saved = savedIn(infos, changes, {
    returnedValueName: 'Camille M.',
    returnedValueBirthdate: '14 mars 2003',
    returnedValueBirthdateAge: '23',
    returnedValueProfileImg3: 'image-3.jpg',
    returnedValueOutlineColor: '7',
  });
  assert.deepEqual(saved, {
    ...infos,
    nom: 'Camille M.',
    bio: '',
    birthdate: { int: '2003-03-14', string: '14 mars 2003', age: 23 },
    sex: null,
    profile_img: 'default.png',
    profile_img3: 'image-3.jpg',
    profile_outline_color: 7,
  });
});

test('after a lost answer the profile that everybody sees tells whether the changes came', () => {
  const profile = { id: 101, name: 'Zoé', city: 'Lyon', profileImg: 'new.jpg', birthdate: 23 };
  const cases: [sent: Changes, saved: object | null][] = [
    [{ nom: ' Zoé ' }, { returnedValueName: 'Zoé' }],
    [
      { nom: 'Zoé', sex: 'H' },
      { returnedValueName: 'Zoé', returnedValueGender: 'Homme' },
    ],
    [{ nom: 'Zoé', city: '' }, null],
    [{ profile_img: photo }, { returnedValueProfileImg: 'new.jpg' }],
    [{ profile_img2: null }, { returnedValueProfileImg2: null }],
    [{ profile_img3: photo }, null],
    [{ snapchat: 'zoe' }, null],
  ];
  for (const [sent, saved] of cases) {
    const seen = savedAsSeen(sent)(profile)!.map((each) => each.saved);
    assert.deepEqual(seen, saved ? [{ ...saved, returnedValueBirthdateAge: 23 }] : []);
  }
  const [before, after] = ['old.jpg', 'new.jpg'].map(
    (profileImg) => savedAsSeen({ profile_img: photo })({ ...profile, profileImg })![0]!.id,
  );
  assert.notEqual(before, after);
});

test('a refusal names the fields, and no picture stands behind an empty place', () => {
  const errors = { name: 'Trop long', outlineColors: 'Pas à toi', bio: '' };
  assert.deepEqual(errorsIn({ errors }), { nom: 'Trop long', profile_outline_color: 'Pas à toi' });
  assert.deepEqual([errorsIn({ errors: [] }), errorsIn(null)], [{}, {}]);

  const draft = draftOf(infos);
  const places = [
    draft,
    { ...draft, profile_img3: photo },
    { ...draft, profile_img2: null, profile_img3: photo },
    { ...draft, profile_img: null, profile_img2: photo },
  ];
  assert.deepEqual(places.map(emptyPlace), [null, null, 2, 1]);
});
