import type { Read, Shape } from '../../shared/net/shapes';
import {
  changed,
  flag,
  id,
  list,
  mustList,
  nameText,
  numberOr,
  numberOrNull,
  orNull,
  record,
  text,
} from '../../shared/net/shapes';
import type { Colors } from '../../shared/ui/theme';
import { isDark } from '../../shared/ui/theme';
import { hobbyKept } from './hobbies';

const Hobby = record({ hobbie: text, isMatch: flag });

/** Somebody who takes part. */
export const Person = record({
  id,
  nom: nameText,
  pseudo: text,
  profile_img: text,
  age: numberOrNull,
  city: text,
  bio: text,
  hobbiesFinished: list(Hobby),
});
export type Person = Read<typeof Person>;

/** Somebody who likes the member; `hidden` until that is revealed. */
export const Liker = record({ ...Person.entries, hidden: flag, seen: flag });
export type Liker = Read<typeof Liker>;

/** Whatever range is kept for the member, and whoever likes them: nobody under age stands here. */
const adults = <Someone extends Person>(shape: Shape<Someone>) =>
  changed(list(shape), (people) => people.filter(({ age }) => (age ?? 18) >= 18));

export const Home = record({
  isParticipate: flag,
  usersLikes: adults(Liker),
  usersMatches: adults(Liker),
});

export const Deck = record({ usersSwipe: adults(Person), usersLikedUserSession: list(id) });

export const Criteria = changed(
  record({
    ageMin: numberOr(18),
    ageMax: numberOr(100),
    /** Whom the member would like to meet: men, women, both; empty until they have said so. */
    sex: text,
    hobbiesChoosed: changed(list(id), (chosen) => [...new Set(chosen.map(hobbyKept))]),
  }),
  ({ ageMin, ageMax, ...told }) => ({
    ...told,
    ageMin: Math.max(18, ageMin),
    ageMax: ageMax < 18 ? 100 : ageMax,
    /** Chosen before the member came of age: until they save another range, they meet nobody. */
    isOutgrown: ageMax < 18,
  }),
);
export type Criteria = Read<typeof Criteria>;

/** What is missing is as the card has it. */
export const Details = record({ hobbiesFinished: orNull(mustList(Hobby)), age: numberOrNull });
export const Choice = record({ isMatch: flag });
export const Matched = record({ idElseUser: id });

export const show = '/app/events/razareroShow.php';
export const act = '/app/events/razareroActions.php';

/** What the service answers to those who aren't adults. */
export const adultsOnly = 18;

export const pink = 'rgb(255, 0, 111)';

/** For small words in pink. */
export const pinkInk = (colors: Colors) => (isDark(colors) ? 'rgb(255,92,160)' : 'rgb(214,0,93)');
