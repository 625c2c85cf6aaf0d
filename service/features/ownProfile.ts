/*
 * Takes the edits a member makes to their profile, many at once. Each part that was sent is looked
 * up in `parts` and checked first; the check gives either an error or a function that makes the
 * change. Only if no part has an error do these functions run, and their results are merged into
 * one answer. A check must therefore leave the member as they are and put any change into the
 * function it returns.
 */
import type { Call, Feature } from '../feature';
import { unlessSuspended } from '../feature';
import { keepFile } from '../medias';
import { ageOf, birthDayOf } from '../records/members';
import { showcaseOf } from '../records/showcase';
import { birthDateIn, changeBirthDate } from '../staff/ages';
import { cities, nameColors } from '../world/catalogues';
import { nameOf } from '../world/texts';

/** The member's profile, as they edit it. */
export const ownProfile: Feature = {
  members: {
    /** Everything that was sent is taken, or nothing. */
    '/app/users/userParams.php?type=multiple': unlessSuspended((call) => {
      const { fields, files, member } = call;
      // Goes through `parts`, not through what was sent, so unknown fields are ignored and the
      // order is fixed. If `bio` and `bioDelete` come together, the deletion is kept last and
      // wins.
      const sent = Object.keys(parts).filter((part) => part in fields.all || part in files);
      const taken = sent.map((part) => parts[part]!(call, part));
      const errors = taken.flatMap((part) => (typeof part === 'function' ? [] : [part]));
      if (errors.length) {
        const place = member.lang === 'FR' ? 0 : 1;
        // Keyed by the name the app knows the part by, which may differ from the field: `sex`
        // reports under `gender`.
        return {
          statusCode: 2,
          errors: Object.fromEntries(errors.map(({ of, why }) => [of, why[place]])),
        };
      }
      return Object.assign(
        { statusCode: 1 },
        ...taken.map((keep) => (typeof keep === 'function' ? keep() : {})),
      );
    }),

    '/app/retrieve_various_infos.php?getNameColors': (call) => ({
      nameColors: nameColors.map((color, place) => ({ id: place + 1, color })),
      userNameColors: showcaseOf(call.member, call).nameColors.map((place) => ({
        id_color: place + 1,
      })),
    }),
  },
};

/** What is wrong with a part, or how it is kept: that tells the app what has become of it. */
type Taken = { of: string; why: [french: string, english: string] } | (() => object);
type Part = (call: Call, part: string) => Taken;

/** Words that the member wrote; its deletion comes under a name of its own, without any. */
const written =
  (name: string, atMost: number, put: (call: Call, text: string) => string): Part =>
  (call, part) => {
    // A deletion runs the same code with an empty text, which is stored as it is and answered as
    // null.
    const text = part.endsWith('Delete') ? '' : call.fields.words(part).trim();
    if (text.length > atMost) {
      return { of: name, why: [`${atMost} caractères au plus`, `${atMost} characters at most`] };
    }
    // Answers with what `put` stored, so the app sees a name as `nameOf` left it.
    return () => ({ [returned(name)]: put(call, text) || null });
  };

/** A picture, or none. */
const picture =
  (name: string, folder: string, put: (call: Call, file: string | null) => void): Part =>
  (call, part) => {
    const sent = call.files[part];
    const file = sent ? keepFile(call.world, sent, folder) : null;
    // Only a file that was sent can fail. Without one, as in a deletion, `file` is null and the
    // picture is cleared.
    if (sent && !file?.startsWith('image')) {
      return { of: name, why: ['Cette photo ne peut pas être lue', 'This picture can’t be read'] };
    }
    return () => {
      put(call, file);
      return { [returned(name)]: file };
    };
  };

/**
 * 'profileImg2' becomes 'returnedValueProfileImg2'.
 */
const returned = (name: string) => `returnedValue${name[0]!.toUpperCase()}${name.slice(1)}`;

const name = written('name', 20, ({ member }, text) => (member.name = nameOf(text)));
const bio = written('bio', 150, ({ member }, text) => (member.bio = text));
const instagram = written(
  'instagram',
  30,
  (call, text) => (showcaseOf(call.member, call).instagram = text),
);
const snapchat = written(
  'snapchat',
  15,
  (call, text) => (showcaseOf(call.member, call).snapchat = text),
);
const first = picture('profileImg', 'users/avatars', ({ member }, file) => {
  // A member is never without a picture name; 'default.png' takes the place of a deleted one.
  member.picture = file ?? 'default.png';
});
/**
 * Place 0 is `profileImg2` and place 1 is `profileImg3`, as the first picture is kept on the
 * member.
 */
const further = (place: 0 | 1) =>
  picture(`profileImg${place + 2}`, 'users/avatars', (call, file) => {
    showcaseOf(call.member, call).pictures[place] = file;
  });
const cover = picture('profileCover', 'users/cover_profile_media', (call, file) => {
  showcaseOf(call.member, call).cover = file;
});

const parts: Record<string, Part> = {
  name,
  nameDelete: name,
  bio,
  bioDelete: bio,
  instagram,
  instagramDelete: instagram,
  snapchat,
  snapchatDelete: snapchat,
  profileImg: first,
  profileImgDelete: first,
  profileImg2: further(0),
  profileImgDelete2: further(0),
  profileImg3: further(1),
  profileImgDelete3: further(1),
  // The lock concerns new covers alone; `profileCoverDelete` goes straight to `cover`.
  profileCover: (call, part) =>
    showcaseOf(call.member, call).hasCover
      ? cover(call, part)
      : { of: 'profileCover', why: ['Ta couverture est verrouillée', 'Your cover is locked'] },
  profileCoverDelete: cover,

  city(call, part) {
    const city = call.fields.words(part);
    if (!cities.includes(city)) {
      return { of: 'city', why: ['Choisis une ville de la liste', 'Choose a city from the list'] };
    }
    return () => ({ returnedValueCity: (call.member.city = city) });
  },
  cityDelete:
    ({ member }) =>
    () => ({ returnedValueCity: (member.city = null) }),

  birthdate({ member, fields, world }, part) {
    const date = birthDateIn(fields.text(part));
    if (typeof date !== 'string') {
      return { of: 'birthdate', why: [date.error.FR, date.error.EN] };
    }
    // The date is changed before the answer is put together, so birthday and age are the new ones.
    return () => {
      changeBirthDate(world, member, date);
      return {
        returnedValueBirthdate: birthDayOf(member),
        returnedValueBirthdateAge: ageOf(member),
      };
    };
  },

  sex({ member, fields }, part) {
    const sex = fields.words(part);
    // Whatever isn't 'Femme' is kept as H.
    const chosen = sex === 'Femme' ? 'F' : 'H';
    // The same once more: the first answer was lost.
    if (member.sex && member.sex !== chosen) {
      // Sending `genderDelete` in the same request doesn't help, because all checks run before
      // anything is deleted.
      return { of: 'gender', why: ['Supprime d’abord ton genre', 'Delete your gender first'] };
    }
    return () => {
      member.sex = chosen;
      return { returnedValueGender: sex };
    };
  },
  genderDelete:
    ({ member }) =>
    () => ({ returnedValueGender: (member.sex = null) }),

  audio(call, part) {
    const voice = keepFile(call.world, call.files[part], 'users/bio_audio');
    if (!voice) {
      return { of: 'bioAudio', why: ['Ce vocal ne peut pas être lu', 'This can’t be played'] };
    }
    return () => ({ returnedValueBioAudio: (showcaseOf(call.member, call).voice = voice) });
  },
  bio_audio_delete: (call) => () => ({
    returnedValueBioAudio: (showcaseOf(call.member, call).voice = null),
  }),

  outlineColor({ member, fields }, part) {
    // 0 becomes null and takes the outline away, which needs no ownership.
    const id = fields.number(part) || null;
    if (id && !member.outlines.includes(id)) {
      return {
        of: 'outlineColors',
        why: ['Ce contour n’est pas à toi', 'This isn’t your outline'],
      };
    }
    return () => ({ returnedValueOutlineColor: (member.outline = id) });
  },

  nameColor(call, part) {
    const { member, fields } = call;
    // '0' asks for no colour.
    const color = fields.text(part) === '0' ? null : fields.text(part);
    // The showcase holds places in `nameColors`, counted from 0, while the field carries the
    // colour itself.
    const isOwn = showcaseOf(member, call).nameColors.some((place) => nameColors[place] === color);
    // Staff of level 3 may also use a colour outside their own, written as # and six hex digits,
    // such as #1a2B3c.
    if (color && !isOwn && !(member.staff === 3 && /^#[\da-f]{6}$/i.test(color))) {
      return { of: 'nameColor', why: ['Cette couleur n’est pas à toi', 'This isn’t your colour'] };
    }
    return () => ({ returnedValueNameColor: (member.nameColor = color) });
  },
};
