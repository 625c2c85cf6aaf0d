/*
 * Answers the requests of a member's settings screens: one handler reads the whole account into a
 * single reply, and the others change one thing each. State lies on the member itself, in the
 * record that settingsOf gives and in the showcase, and handlers write straight into those
 * objects. Changes with an input check it first and return a refusal before anything is written.
 * The table of flips ties both directions together: its keys are what the app sends to flip a
 * setting, its values the field names under which the account reply carries the state.
 */
import type { Call, Feature } from '../feature';
import { refuse } from '../feature';
import { favouriteUsers } from '../records/bonds';
import { isSeenOnline } from '../records/grades';
import { isEmail } from '../records/members';
import { showcaseOf } from '../records/showcase';
import { hasBonusOfToday } from '../records/streaks';
import { newVisits } from '../records/traces';
import { shopOfTheDay } from '../world/catalogues';
import { isOn, settingsOf } from '../world/settings';

/** By which name the app flips a setting, and under which it reads it. */
const flips: Record<string, string> = {
  poll_vote: 'userNotifPollVote',
  content_like: 'userNotifContentLike',
  answer_question: 'userNotifAnswerQuestion',
  likeornot_react: 'userNotifLikeornotReact',
  poll_comment: 'userNotifComments',
  private_msg: 'userNotifPrivateMsg',
  poll_create: 'userNotifContentCreate',
  user_follow: 'userNotifUserFollow',
  live_start: 'livesStart',
  vuzidirizo: 'vuzidirizo',
  questionReceivedAnonym: 'isUserWantAnonymQuestion',
  questionReceivedExternal: 'isUserWantExternalQuestion',
  numberFindDisabled: 'numberFindDisabled',
  suggestShowed: 'suggestShowed',
  showCity: 'showCity',
  showAge: 'showAge',
  showFollows: 'showFollows',
};

/** The member's menu, and what they set about their account. */
export const settings: Feature = {
  members: {
    '/app/users/userInfos.php'(call) {
      const { member, world } = call;
      const { mentions } = settingsOf(world, member.id);
      // Ids that no longer belong to a member vanish, because flatMap drops the empty array. The
      // reversal puts the last of the collection first.
      const people = (ids: Iterable<number>) =>
        [...ids].flatMap((id) => world.members.get(id) ?? []).reverse();
      // The order of the spread matters: the table of flips also yields a showFollows, and the
      // line after it overrides that with the showcase's value, which is the one that flip
      // changes. With nobody blocked, usersBlocked is false rather than an empty list, whereas
      // usersHidden stays a list.
      return {
        ...Object.fromEntries(
          Object.entries(flips).map(([key, field]) => [field, Number(isOn(world, member.id, key))]),
        ),
        showFollows: Number(!showcaseOf(member, call).hidesFollows),
        mentionPrivacy: mentions,
        accessActivity: showcaseOf(member, call).activity,
        userPrivate: Number(member.isPrivate),
        userEmail: member.email,
        userPhone: phoneOf(member.phone),
        usersBlocked:
          member.blocked.size > 0 &&
          people(member.blocked.keys()).map(({ id, pseudo, name, picture }) => ({
            id_blocked: id,
            idElseUser: id,
            pseudoElseUser: pseudo,
            nameElseUser: name,
            profileImgElseUser: picture,
            isBlocked: 1,
            date: '',
          })),
        usersHidden: people(member.masked).map(({ id, pseudo, name, picture }) => ({
          idUser: id,
          pseudoUser: pseudo,
          nameUser: name,
          profileImg: picture,
          date: '',
        })),
      };
    },

    '/app/users/userInfos.php?getInfosMenu'(call) {
      // Visitors who are gone or have no picture are left out, so dataUsers may be shorter than
      // the list of new visits.
      const { member, world } = call;
      return {
        statusCode: 1,
        dataUsers: newVisits(world, member).flatMap(
          ({ from }) => world.members.get(from)?.picture ?? [],
        ),
        favUsers: [...(favouriteUsers(world).get(member.id) ?? [])].flatMap((id) => {
          const user = world.members.get(id);
          // A favourite stays in the records even when the account is gone or the two members are
          // kept apart, so both cases are sorted out on reading.
          if (!user || world.areApart(member, id)) return [];
          const lastOnline = isSeenOnline(user, call) ? 'En ligne' : null;
          return [{ id, profile_img: user.picture, lastOnline }];
        }),
        gotDailyBonus: Number(hasBonusOfToday(call)),
      };
    },

    '/app/economy/gigsShow.php?getDailyShop': () => ({
      statusCode: 1,
      dataShopDay: shopOfTheDay(),
    }),

    '/app/users/userParams.php?type=setNotifications': flip,

    '/app/users/userParams.php?type=setPreference': flip,

    '/app/users/userParams.php?type=setMentionsPrivacy'(call) {
      // The result must be compared with undefined, not tested for truth, since 0 is a valid
      // choice.
      const value = privacyIn(call);
      if (value === undefined) return unknown();
      settingsOf(call.world, call.member.id).mentions = value;
      return undefined;
    },

    '/app/users/userParams.php?type=setActivityPrivacy'(call) {
      const value = privacyIn(call);
      if (value === undefined) return unknown();
      showcaseOf(call.member, call).activity = value;
      return undefined;
    },

    '/app/users/userParams.php?type=privateAccount'({ member }) {
      // The request carries no wanted state: each call inverts the current one, so sending it
      // twice restores what was there.
      member.isPrivate = !member.isPrivate;
    },

    '/app/users/userParams.php?type=deleteInterests'({ member }) {
      member.hashtags.clear();
    },

    '/app/users/userParams.php?type=email'({ member, fields, world }) {
      // The trimmed address is what gets checked, stored and sent back, so stray spaces never
      // reach the member.
      const email = fields.words('value').trim();
      if (!isEmail(email)) {
        return refuse(2, 'Cette adresse mail n’est pas valide', 'This email address is not valid');
      }
      const bearer = world.memberNamed(email);
      // Finding the member itself is no conflict, so saving one's own address again succeeds.
      if (bearer && bearer !== member) {
        return refuse(
          3,
          'Cette adresse mail a déjà un compte',
          'This email address has an account',
        );
      }
      member.email = email;
      return { statusCode: 1, returnedValue: email };
    },

    '/app/users/userParams.php?type=phone'({ member, fields }) {
      // Spaces, dots and hyphens go before the check, so "12 34.56-78" becomes "12345678" and
      // passes with its eight digits. Other signs stay and make the number fail, except one
      // leading plus.
      const phone = fields.words('value').replace(/[\s.-]/g, '');
      if (!/^\+?\d{8,15}$/.test(phone)) {
        return refuse(2, 'Ce numéro n’est pas valide', 'This number is not valid');
      }
      member.phone = phone;
      const { space, string } = phoneOf(phone);
      return { statusCode: 1, returnedValue: space, returnedValueString: string };
    },

    '/app/users/userParams.php?type=phoneDelete'({ member }) {
      member.phone = '';
      return { statusCode: 1, returnedValue: '', returnedValueString: '' };
    },

    '/app/contents/contentDelete.php?type=allContents'({ member, world }) {
      // The filter builds a separate array, so removing contents while looping can't make the loop
      // skip any.
      for (const content of world.contents.filter(({ author }) => author === member.id)) {
        world.remove(content);
      }
    },
  },
};

/**
 * Inverts the setting that the request names; the wanted state is never sent. Three stores are
 * involved: allLanguages on the member, hidesFollows on the showcase, and the set of flipped keys
 * for the rest. It has to be a hoisted function declaration, because the feature object above
 * takes it as a value while the module loads.
 */
function flip(call: Call) {
  const key = call.fields.text('value');
  if (key === 'langPreference') {
    call.member.allLanguages = !call.member.allLanguages;
    return undefined;
  }
  // Own keys only: a plain lookup would also accept inherited names such as "toString".
  if (!Object.hasOwn(flips, key)) return unknown();
  if (key === 'showFollows') {
    const showcase = showcaseOf(call.member, call);
    showcase.hidesFollows = !showcase.hidesFollows;
    return undefined;
  }
  const { flipped } = settingsOf(call.world, call.member.id);
  // Deleting tells whether the key was there, so one line does both directions: a first
  // "poll_vote" adds the key, a second finds and removes it.
  if (!flipped.delete(key)) flipped.add(key);
  return undefined;
}

/**
 * Compares as text, so only exactly "0", "1" or "2" count; "01" or an empty value gives undefined,
 * which callers turn into a refusal.
 */
function privacyIn({ fields }: Call): number | undefined {
  return [0, 1, 2].find((value) => fields.text('value') === String(value));
}

const unknown = () => refuse(2, 'Ce réglage n’existe pas', 'There is no such setting');

/**
 * Gives the number spaced for display and as stored. A space follows each pair of digits only if
 * another digit comes next, so "12345678" becomes "12 34 56 78" with no space at the end, and an
 * odd count leaves a single last digit.
 */
const phoneOf = (phone: string) => ({
  space: phone.replace(/(\d\d)(?=\d)/g, '$1 '),
  string: phone,
});
