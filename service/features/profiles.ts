/*
 * Answers requests about one member's profile: the profile record, the contents, questions, votes
 * and contest pictures on it, and small acts around it such as likes, deletions, follow
 * suggestions and screenshots. The routes look the owner up by id, ask `isOpenTo` or `mayRead`
 * what the caller may see, and build plain records for the client. `shown` gathers readable
 * contents and `page` cuts them down to what the client hasn't loaded, so both content lists take
 * the same path. Likes and deletions go through `findEntry`, which hands back the entry with its
 * owner and its list. Visits and screenshots leave traces in the shared `world`.
 */
import type { Call, Feature } from '../feature';
import { accountGone, refuse } from '../feature';
import { activityOf, bestFriendOf } from '../records/bonds';
import { gradeSettings, isGhostTo, shownGrade } from '../records/grades';
import { groupInfoOf } from '../records/groups';
import { keyOf, showContent } from '../records/contents';
import { face, toldBy } from '../records/members';
import { contestEntry } from '../records/photoContest';
import { averageOf } from '../records/reviews';
import { entryRecord, showcaseOf } from '../records/showcase';
import { hostOf, isOpenTo, mayRead } from '../records/readable';
import { showStory } from '../records/social';
import { songRecord } from '../records/songs';
import { shownGigs } from '../records/ledger';
import { leaveTrace } from '../records/traces';
import type { View } from '../records/view';
import { addressOf, ago } from '../records/view';
import { HOUR } from '../time';
import { isOn } from '../world/settings';
import type { Content, Duel, Member, Poll } from '../world/types';

/** A member's profile and what stands on it. */
export const profiles: Feature = {
  members: {
    /** Here 0 means yes. */
    '/app/users/profile.php'(call) {
      const { member } = call;
      const owner = ownerOf(call);
      if (!owner) return accountGone();
      const isBanned = Number(!!owner.gates.suspension);
      // Staff and the suspended member still get through to the record; the rest get a refusal
      // that says the account exists. Of those let through, staff alone see the real `isBanned`,
      // so suspended members read 0 on their own profile.
      if (isBanned && !member.staff && owner !== member) {
        const refusal = refuse(120, 'Ce compte est suspendu', 'This account is suspended');
        return { ...refusal, isUserExist: true, isBanned };
      }
      // Comes after the suspension check, so a refused call leaves no trace. Looking at one's own
      // profile is no visit.
      if (owner !== member) visit(call, owner);
      return { statusCode: 0, isBanned: member.staff ? isBanned : 0, ...record(owner, call) };
    },

    '/app/users/profileContent.php'(call) {
      const { fields } = call;
      // A missing or malformed date leaves that end of the range open, because `dateIn` gives
      // undefined and the infinity takes over.
      const from = dateIn(fields.text('dateMinSelected')) ?? -Infinity;
      const to = dateIn(fields.text('dateMaxSelected')) ?? Infinity;
      // The index is the client's number: 2 is poll, 3 opinion, 4 poll_photos. The two holes and
      // any number outside the array give undefined, which turns the kind filter below off.
      const kind = [, , 'poll', 'opinion', 'poll_photos'][fields.number('typeContentsToShow')];
      // `to` is the midnight that starts the last day, so 24 hours are added to take in that whole
      // day. From 30-12-2001 to 31-12-2001 keeps everything dated before midnight on 1 January
      // 2002, UTC.
      const chosen = shown(call)
        .filter((content) => content.kind !== 'question_received')
        .filter((content) => !kind || content.kind === kind)
        .filter(({ date }) => date >= from && date < to + 24 * HOUR);
      // New posts are put at the front of `world.contents`, so reversing shows the oldest first.
      // It works in place, on the fresh array the filters made, and leaves the world's own order
      // alone.
      if (fields.number('contentsOrder') === 2) chosen.reverse();
      const isPinned = (content: Content) => Number(content.isPinnedToProfile);
      // The sort is stable: pinned contents move to the front and both groups keep the order
      // chosen above. It must follow the reversal, which would otherwise send the pinned ones to
      // the end.
      chosen.sort((one, other) => isPinned(other) - isPinned(one));
      const contents = page(call, chosen);
      return fields.flag('newVersion') ? { dataContents: contents } : contents;
    },

    '/app/contents/questions/profileQuestionsReceivedShow.php': (call) => ({
      dataQuestions: page(
        call,
        shown(call).filter(({ kind }) => kind === 'question_received'),
      ),
    }),

    '/app/users/userActivityShow.php'(call) {
      const { fields, member, world } = call;
      const owner = ownerOf(call);
      if (!owner) return accountGone();
      const { allowed, asking } = activityOf(world, owner.id);
      const { activity } = showcaseOf(owner, call);
      // The profile has to be open first. Then 0 lets everybody in, 1 lets in those on the
      // `allowed` list, and any other value leaves the activity to the owner.
      const isOpen =
        isOpenTo(owner, call) &&
        (owner === member || activity === 0 || (activity === 1 && allowed.includes(member.id)));
      const loaded = new Set(fields.list('indexAlreadyLoaded'));
      // Having been voted on by the owner isn't enough: the caller must be able to read the
      // content too, or the list would show them contents closed to them.
      const votes = world.contents.filter(
        (content): content is Poll | Duel =>
          (content.kind === 'poll' || content.kind === 'poll_photos') &&
          content.votes.has(owner.id) &&
          mayRead(content, call),
      );
      return {
        statusCode: 1,
        // Whoever is let in has nothing more to ask for.
        accessActivity: isOpen && owner !== member ? 0 : activity,
        statusAskActivity: Number(asking.includes(member.id)),
        contents: isOpen
          ? votes
              .map((content) => voteRecord(content, owner, call))
              .filter(({ index }) => !loaded.has(index))
              .slice(0, 20)
          : [],
      };
    },

    '/app/events/vuzidirizoShow.php?action=getProfileVuzidirizo'(call) {
      const owner = ownerOf(call);
      // An unknown owner or a closed profile gives an empty list rather than a refusal. That is
      // also why `owner!` holds below: with no owner there is nothing to map over.
      const entries = owner && isOpenTo(owner, call) ? showcaseOf(owner, call).entries : [];
      return {
        statusCode: 1,
        dataVuzidirizo: entries.map((entry) => entryRecord(entry, owner!, call)),
      };
    },

    '/app/events/vuzidirizoActions.php?action=vuzidirizoLike'(call) {
      const { fields, member } = call;
      const found = findEntry(call, fields.number('idVuzidirizo'));
      if (!found || call.world.areApart(member, found.owner.id)) return gone();
      const { likes } = found.entry;
      // The request names the state it wants instead of flipping the present one, so a repeated
      // request ends in the same state.
      if (fields.flag('status')) likes.add(member.id);
      else likes.delete(member.id);
      return undefined;
    },

    '/app/contents/contentDelete.php?type=vuzidirizo'(call) {
      const { fields, member, world } = call;
      const id = fields.number('idContent');
      const found = findEntry(call, id);
      // Looked up for staff alone, so that they can also take down a picture that `findEntry`
      // doesn't find on a showcase.
      const running = member.staff ? contestEntry(world, id) : undefined;
      // Passes for staff who found the picture in either place, and for members whose own showcase
      // holds it. Somebody else's picture gets the same reply as one that doesn't exist.
      if (!running && (!found || (found.owner !== member && !member.staff))) return gone();
      found?.entries.splice(found.entries.indexOf(found.entry), 1);
      running?.remove();
      return undefined;
    },

    '/app/users/userSuggest.php?getUserFollowSuggest'(call) {
      const { fields, member, world } = call;
      const owner = world.members.get(fields.number('idElseUser'));
      if (!owner) return accountGone();
      // Leaves out the caller, the member whose page prompted this, those already followed and
      // those kept apart by a block. The first twelve left are taken in the order of
      // `world.members`, not ranked by how well they match.
      const strangers = [...world.members.values()].filter(
        (other) =>
          other !== member &&
          other !== owner &&
          other.id !== 1 &&
          !member.follows.has(other.id) &&
          !world.areApart(member, other.id),
      );
      return { statusCode: 1, dataUsers: strangers.slice(0, 12).map((other) => why(other, call)) };
    },

    '/app/users/userActions.php?action=screenProfile'({ fields, member, world }) {
      const owner = world.members.get(fields.number('idElseUser'));
      if (owner && owner !== member) leaveTrace(world, 'screenshot', member.id, owner.id);
    },
  },
};

/** Who holds a grade is told of it, unless they don't want to be. */
function visit({ member, world }: Call, owner: Member): void {
  // The trace is left before the checks below, so a visit is recorded even when the owner gets no
  // notification.
  leaveTrace(world, 'visit', member.id, owner.id);
  const isTold = owner.grade && gradeSettings(world, owner).isToldOfVisits;
  // Here the owner is passed as `member`, the reverse of the call's own view, since what counts is
  // how the visitor appears to the owner.
  const isSeen = !world.areApart(member, owner.id) && !isGhostTo({ world, member: owner }, member);
  if (!isTold || !isSeen) return;
  const type = 'user_visit_profile';
  world.notify({ to: owner.id, from: member.id, type, about: member.id });
}

/**
 * Undefined when no member has this id, so callers must handle that before they use the owner.
 */
const ownerOf = ({ fields, world }: Call) => world.members.get(fields.number('idUser'));

/**
 * Builds the flat record the client reads, out of what several record helpers allow this viewer.
 * Order matters where objects are spread: a key that comes later replaces the same key from
 * before.
 */
function record(owner: Member, view: View) {
  const { world, member } = view;
  // Three keys are taken out to be given other names below; the rest of the face goes into the
  // record as it is.
  const { nom: name, profile_img: profileImg, userStatus: isOnline, ...look } = face(owner, view);
  // What is named here is shaped separately below, and `showcase` keeps the remainder, such as the
  // cover, the colour and `hidesFollows`.
  const { song, voice, pictures, highlights, entries, ...showcase } = showcaseOf(owner, view);
  const followers = world.followersOf(owner);
  const hasBlocked = owner.blocked.has(member.id);
  const isOpen = isOpenTo(owner, view);
  const { city, age } = toldBy(owner, view);
  // Who isn't let in learns how much there is, the others how much of it they see.
  const own = world.contents.filter(
    (content) => standsOn(owner, content) && (!isOpen || mayRead(content, view)),
  );
  // Answered questions are counted apart and taken off the contents: with 12 items of which 3 are
  // questions, `nbContentsUser` is "9" and `answered` is 3.
  const questions = own.filter(({ kind }) => kind === 'question_received').length;
  // A viewer whom the owner has blocked gets null for both the bio and its recording.
  // `getFollowers` lists just those followers whom the viewer follows too, and is empty when
  // follows are hidden, while the `followers` count stays. `birthdateInt` depends on `age`, so the
  // birth date isn't given when the age isn't told.
  return {
    isUserExist: true,
    id: owner.id,
    ...look,
    name,
    profileImg,
    profileImg2: pictures[0] ?? '',
    profileImg3: pictures[1] ?? '',
    profileCover: showcase.cover ?? false,
    profileColor: (shownGrade(owner, view) && showcase.color) || null,
    verified: Number(owner.isVerified),
    userStatusShow: 1,
    userStatus: { string: isOnline ? 'En ligne' : lastSeen(owner, view) },
    sex: owner.sex,
    birthdate: age,
    birthdateInt: age && owner.birthDate,
    city,
    isPrivate: Number(owner.isPrivate),
    followStatus: Number(member.follows.has(owner.id)),
    sendFollowRequest: owner.followRequests.has(member.id),
    isFollowedByUser: Number(owner.follows.has(member.id)),
    followers: owner.moreFollowers + followers.length,
    follows: owner.follows.size,
    gigs: shownGigs(owner, view),
    restrictedFollows: showcase.hidesFollows,
    getFollowers: followers
      .filter(({ id }) => member.follows.has(id) && !showcase.hidesFollows)
      .map(({ id, pseudo }) => ({ id, pseudo })),
    beenBlocked: Number(hasBlocked),
    blockedUser: Number(member.blocked.has(owner.id)),
    isHidden: member.masked.has(owner.id),
    nbContentsUser: String(own.length - questions),
    stats: { answered: questions },
    vuzidirizoUser: entries.length,
    music: song && JSON.stringify(songRecord(song, view)),
    bio: hasBlocked ? null : owner.bio || null,
    bio_audio: hasBlocked ? null : voice,
    dataStoriesProfile: isOpen
      ? highlights.map(({ stories, ...highlight }) => ({
          ...highlight,
          cover: addressOf(highlight.cover, view),
          id_user: owner.id,
          isExternalCover: Number(!!highlight.isExternalCover),
          activeIndex: 0,
          stories: stories.map((story) => ({ story: showStory(story, view) })),
        }))
      : [],
    ...averageOf(world, owner.id),
    ...bestFriendOf(owner, view),
    groupInfo: groupInfoOf(owner, view),
    showSuggest: 0,
    isUserWantReceivedAnonymQuestion: Number(isOn(world, owner.id, 'questionReceivedAnonym')),
    showVovInfos: 0,
    showSocialFollowInfos: 0,
    usersPP: [],
  };
}

/** What members signed, and the questions that they answered. */
function standsOn(owner: Member, content: Content): boolean {
  // An unanswered question doesn't stand on a profile yet. For other kinds this is true from the
  // start.
  const isAnswered = content.kind !== 'question_received' || content.answer !== null;
  // Says nothing about who may look: `shown` and `record` add `mayRead` themselves.
  return hostOf(content) === owner.id && isAnswered && !content.isHidden;
}

/**
 * An unknown owner and a closed profile both give an empty list, so the routes built on this
 * answer with no contents instead of an error.
 */
function shown(call: Call): Content[] {
  const owner = ownerOf(call);
  if (!owner || !isOpenTo(owner, call)) return [];
  return call.world.contents.filter(
    (content) => standsOn(owner, content) && mayRead(content, call),
  );
}

/** Here `pinned` says what is pinned to the profile, not by staff in the feed. */
function page(call: Call, contents: Content[]) {
  // The client sends the indexes it already has, and the filter runs before the cut to ten. With
  // 15 contents and 10 of them loaded, the next page holds the other 5. The filter follows
  // `showContent` because `index` is read from the record it makes.
  const loaded = new Set(call.fields.list('indexAlreadyLoaded'));
  return contents
    .map((content) => ({
      ...showContent(content, call),
      pinned: Number(content.isPinnedToProfile),
    }))
    .filter(({ index }) => !loaded.has(index))
    .slice(0, 10);
}

/**
 * Expects the owner to have voted, which the `votes.has` filter in the activity route ensures; the
 * `!` below relies on it.
 */
function voteRecord(content: Poll | Duel, owner: Member, view: View) {
  const vote = content.votes.get(owner.id)!;
  const about = {
    id: content.id,
    index: keyOf(content),
    typeContent: content.kind,
    dateFR: ago(content.date, view),
  };
  // Spreads a list over numbered keys that start at 1: `answer` with Oui and Non gives `answer1`
  // Oui and `answer2` Non.
  const numbered = (name: string, values: string[]) =>
    Object.fromEntries(values.map((value, place) => [`${name}${place + 1}`, value]));
  // Votes count from 1, so a vote of 2 reads `answers[1]`. Photo polls send the number as it is,
  // which matches the `photo1`, `photo2` keys.
  return content.kind === 'poll'
    ? {
        ...about,
        questions: content.text,
        answered: content.answers[vote - 1],
        ...numbered('answer', content.answers),
      }
    : {
        ...about,
        question: content.text,
        id_photo: vote,
        ...numbered('photo', content.photos),
      };
}

/**
 * Goes through the members one by one until a showcase holds the id, so the cost grows with their
 * number. The list comes back along with the entry because deletion has to splice it.
 */
function findEntry(call: Call, id: number) {
  for (const owner of call.world.members.values()) {
    const { entries } = showcaseOf(owner, call);
    const entry = entries.find((each) => each.id === id);
    if (entry) return { owner, entries, entry };
  }
  return undefined;
}

/** Somebody to follow, and the reason: friends in common, who follows them, or what they like. */
function why(other: Member, { member, world }: View) {
  // Friends here are those the caller follows who themselves follow `other`. An id that no longer
  // belongs to a member is passed over.
  const friends = [...member.follows].filter((id) => world.members.get(id)?.follows.has(other.id));
  const interests = [...other.hashtags].filter((tag) => member.hashtags.has(tag));
  // Two or more friends win over shared hashtags, and shared hashtags over a single friend. One
  // friend and one common tag therefore give type 3, though `count` still says 1.
  return {
    id: other.id,
    idUser: other.id,
    pseudo: other.pseudo,
    profileImg: other.picture,
    isFollowing: 0,
    isPrivate: Number(other.isPrivate),
    type: friends.length > 1 ? 2 : interests.length ? 3 : friends.length ? 1 : 0,
    count: friends.length,
    interests,
  };
}

/** Said to have been there some hours ago, always the same for one member. */
const lastSeen = (owner: Member, view: View) =>
  ago(Date.now() - ((owner.id % 20) + 1) * HOUR, view);

/** 31-12-2001 */
function dateIn(text: string): number | undefined {
  // A text of another shape makes `exec` give null, the empty array then leaves `year` undefined,
  // and so does the function. Otherwise the parts are turned round to 2001-12-31, which
  // `Date.parse` reads as midnight UTC.
  const [, day, month, year] = /^(\d{2})-(\d{2})-(\d{4})$/.exec(text) ?? [];
  return year ? Date.parse(`${year}-${month}-${day}`) : undefined;
}

const gone = () => refuse(404, 'Cette photo n’existe plus', 'This picture is gone');
