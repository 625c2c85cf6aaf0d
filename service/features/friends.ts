/*
 * Answers requests about a pair of best friends and about the suggestions of new people a member
 * can page through. The pair requests start at findPair, which finds the pair and the other member
 * or leaves the caller with noPair, and the votes shown are turned into rows one content at a time
 * by reactionOf. The suggestion requests share one record per member from finderOf: the saved
 * filter text and a running count of people shown, which decides when members without a grade get
 * no more.
 */
import type { Call, Feature } from '../feature';
import { refuse } from '../feature';
import { bonds, pairOf } from '../records/bonds';
import { keyOf } from '../records/contents';
import { ageOf } from '../records/members';
import { readableContents } from '../records/readable';
import { suggestions } from '../records/suggestions';
import { ago } from '../records/view';
import { isAdult } from '../world/adults';
import { perWorld } from '../world/perWorld';
import type { Content, Member } from '../world/types';

const REACTIONS = 30;
const SUGGESTIONS = 15;
/** How many members those without a grade may look through. */
const ENOUGH = 300;

/** What each member looks for in the friend finder, and how many they have been shown. */
const finders = perWorld(() => new Map<number, { filter: string; shown: number }>());

function finderOf({ world, member }: Call) {
  const own = finders(world).get(member.id) ?? { filter: 'null', shown: 0 };
  // A first call gets a fresh record, which has to be stored before it is handed out: callers
  // change filter and shown in place and rely on holding the very object in the map.
  finders(world).set(member.id, own);
  return own;
}

/** Best friends among themselves, and the friend finder. */
export const friends: Feature = {
  members: {
    /** What the other one of the pair answered lately. */
    '/app/social/bff/BFFShow.php'(call) {
      const found = findPair(call);
      if (!found) return noPair();
      const { pair, friend } = found;
      const shown = new Set(call.fields.list('indexAlreadyLoaded'));
      // The empty list makes flatMap drop contents the friend hasn't voted on. The cut comes last,
      // so 30 counts reactions and not contents looked through.
      return {
        statusCode: 1,
        pseudoElseUser: friend.pseudo,
        userBFFStatus: pair.name,
        contents: readableContents(call)
          .filter((content) => !shown.has(keyOf(content)))
          .flatMap((content) => reactionOf(friend, content, call) ?? [])
          .slice(0, REACTIONS),
      };
    },

    '/app/social/bff/BFFActions.php?action=modifyBFF'(call) {
      const found = findPair(call);
      if (!found) return noPair();
      const name = call.fields.text('name');
      if (!name) return refuse(2, 'Choisis un nom pour votre duo', 'Choose a name for you two');
      found.pair.name = name;
      const from = call.member.id;
      call.world.notify({ to: found.friend.id, from, type: 'modify_bff', about: from });
      return undefined;
    },

    '/app/social/bff/BFFActions.php?action=delete'(call) {
      const found = findPair(call);
      if (!found) return noPair();
      const all = bonds(call.world);
      // Compares by identity, so it relies on pairOf returning the listed object and not a copy.
      // The list is replaced, so an array taken from all.pairs earlier still holds the pair.
      all.pairs = all.pairs.filter((pair) => pair !== found.pair);
      return { statusCode: 1, BFF: null };
    },

    '/app/users/userSuggest.php?getUserPreference'(call) {
      // With no filter set the text is the word null, which split leaves whole in min. A filter
      // such as 18-25-F gives '18', '25' and 'F'.
      const [min = 15, max = 100, sex = ''] = finderOf(call).filter.split('-');
      return {
        statusCode: 1,
        swipeFilter: min === 'null' ? { min: 15, max: 100, sex: '' } : { min, max, sex },
      };
    },

    '/app/users/userParams.php?type=setPreferenceSwipe'(call) {
      const filter = call.fields.text('value');
      // Keeps the stored text in the shape that getUserPreference splits: 18-25-F and 18-25- pass,
      // 18-F doesn't.
      if (!/^(null|\d+-\d+-[HF]?)$/.test(filter)) {
        return refuse(2, 'Ce filtre n’existe pas', 'There is no such filter');
      }
      finderOf(call).filter = filter;
      return undefined;
    },

    '/app/users/userSuggest.php?getUserSuggestSearch&from=UserFriendsAdd'(call) {
      const { fields, member, world } = call;
      const finder = finderOf(call);
      // Checked before the page is built: at a count of 295 a full page of 15 still goes out and
      // brings it to 310, and only the next request is told of the limit.
      if (!member.grade && finder.shown >= ENOUGH) return { statusCode: 1, isLimitedSwipe: 1 };
      const sex = fields.text('sex');
      const [youngest, oldest] = [fields.number('ageMin'), fields.number('ageMax') || 200];
      // An unknown age fits every range. An upper bound of 0 has become 200 above, so it sets no
      // real limit.
      const fits = (age: number | null) => !age || (age >= youngest && age <= oldest);
      const held = new Set(fields.list('indexAlreadyLoaded'));
      const usersSuggest = suggestions(call)
        .filter(({ id }) => !held.has(String(id)))
        .map((user) => ({ user, about: world.person(user.id) }))
        .filter(({ about }) => fits(ageOf(about)))
        // Grown-ups and minors aren't introduced to each other, whatever the filter says.
        .filter(({ about }) => isMinor(about) === isMinor(member))
        .filter(({ about }) => !['H', 'F'].includes(sex) || about.sex === sex)
        .slice(0, SUGGESTIONS)
        .map(({ user, about }) => ({
          ...user,
          bio: about.bio || null,
          profile_img2: null,
          profile_img3: null,
          hashtags: [...about.hashtags].map((interest) => ({ interest })),
        }));
      // Counts what is left after the filters and the cut, so an empty page costs the member
      // nothing.
      finder.shown += usersSuggest.length;
      return { usersSuggest, isLimitedSwipe: 0 };
    },
  },
};

/** Who has told their age, and isn't an adult. */
const isMinor = (member: Member) => member.birthDate !== null && !isAdult(member);

function findPair({ fields, member, world }: Call) {
  const pair = pairOf(world, member);
  const friend = world.members.get(fields.number('idElseUser'));
  // The pair's members include the caller, who could otherwise name themselves as the friend.
  return pair && friend && friend !== member && pair.members.includes(friend.id)
    ? { pair, friend }
    : undefined;
}

function reactionOf({ id }: Member, content: Content, call: Call) {
  const vote = 'votes' in content ? content.votes.get(id) : undefined;
  // Compared with undefined because a vote of 0 is a vote too.
  if (vote === undefined) return undefined;
  const row = { index: keyOf(content), id: content.id, dateFR: ago(content.date, call) };
  if (content.kind === 'poll') {
    // Votes on a poll count from 1, so vote 2 picks answers[1].
    const answered = content.answers[vote - 1];
    return { ...row, typeContent: 'poll', questions: content.text, answered };
  }
  if (content.kind === 'poll_photos') {
    const [photo1, photo2, photo3, photo4] = content.photos;
    const photos = { photo1, photo2, photo3, photo4 };
    return {
      ...row,
      typeContent: 'poll_photos',
      question: content.text,
      ...photos,
      id_photo: vote,
    };
  }
  // On a bar the vote is a position: 50 gives liked 1 and 49 gives 0. Elsewhere only a vote of
  // exactly 1 is a like.
  const isBar = content.kind === 'opinion' && content.bar;
  const liked = Number(isBar ? vote >= 50 : vote === 1);
  return { ...row, typeContent: 'likeornot', subject: content.text, liked };
}

const noPair = () => refuse(404, 'Vous n’êtes plus BFF', 'You’re no longer BFF');
