import type { Call, Feature } from '../feature';
import { accountGone, refuse, unlessSuspended } from '../feature';
import { averageOf } from '../records/reviews';
import { showcaseOf } from '../records/showcase';
import { leaveTrace, removeTrace } from '../records/traces';
import { pay } from '../trades';
import { activityOf, bestFriendOf, bonds, dayOf, favouriteUsers, pairOf } from '../records/bonds';
import { groupInfoOf } from '../records/groups';
import { isOpenTo } from '../records/readable';
import type { Content, Member } from '../world/types';

const BEST_FRIEND_PRICE = 100;

/** What members do with each other from a profile, and what they may know of each other. */
export const profileActions: Feature = {
  members: {
    '/app/users/profileInfos.php'(call) {
      const other = find(call);
      return other ? infosOf(other, call) : { isUserExist: 0 };
    },

    '/app/users/profileInfos.php?loadProfilePictureInfos'(call) {
      const other = find(call);
      if (!other) return accountGone();
      const { member, world } = call;
      const [userLikeProfilPicture1, userLikeProfilPicture2, userLikeProfilPicture3] = likesOf(
        other,
        call,
      ).map((likes) => [...likes].filter((id) => !world.areApart(member, id)));
      return {
        statusCode: 1,
        userLikeProfilPicture1,
        userLikeProfilPicture2,
        userLikeProfilPicture3,
      };
    },

    '/app/users/profileInfos.php?showAdminInterest'(call) {
      const other = find(call);
      if (!other) return accountGone();
      if (!call.member.staff) return refuse(403, 'Tu ne peux pas faire ça', 'You can’t do that');
      const counts = new Map<string, number>();
      for (const { votes, hashtags } of votedOn(other, call)) {
        for (const tag of votes ? hashtags : []) counts.set(tag, (counts.get(tag) ?? 0) + 1);
      }
      const interests = [...counts].sort(([, one], [, two]) => two - one);
      return {
        statusCode: 1,
        interests: interests.map(([interest, number]) => ({ interest, number })),
      };
    },

    '/app/users/userActions.php?action=setLikesProfilePictureUser'(call) {
      const { fields, member, world } = call;
      const other = find(call);
      const number = fields.number('photoNB');
      const likes = other && likesOf(other, call)[number - 1];
      if (!likes || world.areApart(member, other.id)) return accountGone();
      if (!fields.flag('status')) return void likes.delete(member.id);
      likes.add(member.id);
      const type = `user_like_profile_picture${number}`;
      world.notify({ to: other.id, from: member.id, type, about: other.id, target: number });
      return undefined;
    },

    '/app/users/userActions.php?action=setNotificationsBetweenUsers'(call) {
      const { announced } = bonds(call.world);
      const other = find(call);
      if (!other) return accountGone();
      const pair = `${other.id} ${call.member.id}`;
      if (!announced.delete(pair)) announced.add(pair);
      return undefined;
    },

    /** A toggle, like masking. */
    '/app/users/userActions.php?action=blockUser'(call) {
      const { member, world } = call;
      const other = find(call);
      if (!other || other === member) return accountGone();
      // What the team decides about a member is told in the name of the service.
      if (other.id === 1) return refuse(403, 'Ce compte est celui de Rozider', 'This is Rozider');
      const since = member.blocked.get(other.id);
      if (since !== undefined) {
        member.blocked.delete(other.id);
        member.unblocked.push({ id: other.id, since, until: Date.now() });
        removeTrace(world, 'block', member.id, other.id);
        return { statusCode: 1, wasFollowing: 0 };
      }
      member.blocked.set(other.id, Date.now());
      leaveTrace(world, 'block', member.id, other.id);
      other.follows.delete(member.id);
      other.followRequests.delete(member.id);
      member.followRequests.delete(other.id);
      const all = bonds(world);
      const isTheirs = (ids: number[]) => ids.includes(member.id) && ids.includes(other.id);
      all.pairs = all.pairs.filter(({ members }) => !isTheirs(members));
      all.requests = all.requests.filter(({ from, to }) => !isTheirs([from, to]));
      return { statusCode: 1, wasFollowing: Number(member.follows.delete(other.id)) };
    },

    '/app/users/userVov.php?giveVov': unlessSuspended((call) => {
      const { member, world } = call;
      const other = find(call);
      if (!other || other === member || world.areApart(member, other.id)) return accountGone();
      const { vovs } = bonds(world);
      vovs.set(other.id, (vovs.get(other.id) ?? 0) + 1);
      leaveTrace(world, 'vov', member.id, other.id);
      world.notify({ to: other.id, from: member.id, type: 'user_vov', about: member.id });
      return undefined;
    }),

    '/app/social/bff/BFFActions.php?action=ask': unlessSuspended((call) => {
      const { fields, member, world } = call;
      const other = find(call);
      const name = fields.text('name');
      if (!other || other === member || world.areApart(member, other.id)) return accountGone();
      if (pairOf(world, member) || pairOf(world, other)) return taken();
      const { requests } = bonds(world);
      if (requests.some(({ from, to }) => from === member.id && to === other.id)) {
        return refuse(4, 'Ta demande attend déjà sa réponse', 'Your request is already waiting');
      }
      const refusal = pay(call, BEST_FRIEND_PRICE);
      if (refusal) return refusal;
      requests.push({ from: member.id, to: other.id, name });
      const about = member.id;
      world.notify({ to: other.id, from: member.id, type: 'ask_bff', about, subject: name });
      return undefined;
    }),

    '/app/social/bff/BFFActions.php?action=accept'(call) {
      const { member, world } = call;
      const other = find(call);
      if (!other) return accountGone();
      if (pairOf(world, member) || pairOf(world, other)) return taken();
      const request = takeRequest(call);
      if (!request) return noRequest();
      bonds(world).pairs.push({
        members: [other.id, member.id],
        name: request.name,
        since: Date.now(),
      });
      world.notify({ to: other.id, from: member.id, type: 'accept_bff', about: member.id });
      return undefined;
    },

    '/app/social/bff/BFFActions.php?action=refuse': (call) =>
      takeRequest(call) ? undefined : noRequest(),

    '/app/users/userActivityActions.php?action=askActivity'(call) {
      const { fields, member, world } = call;
      const other = find(call);
      if (!other || other === member || world.areApart(member, other.id)) return accountGone();
      const own = activityOf(world, other.id);
      own.asking = own.asking.filter((id) => id !== member.id);
      if (!fields.flag('status')) return undefined;
      own.asking.push(member.id);
      const type = 'user_ask_activity';
      world.notify({ to: other.id, from: member.id, type, about: member.id });
      return undefined;
    },
    '/app/users/userActivityActions.php?action=acceptActivity'(call) {
      const { member, world } = call;
      const other = answer(call);
      if (!other) return noRequest();
      const own = activityOf(world, member.id);
      own.allowed = [other, ...own.allowed.filter((id) => id !== other)];
      const type = 'user_accept_activity';
      world.notify({ to: other, from: member.id, type, about: member.id });
      return undefined;
    },
    '/app/users/userActivityActions.php?action=refuseActivity': (call) =>
      answer(call) ? undefined : noRequest(),
    '/app/users/userActivityActions.php?action=deleteActivity'({ fields, member, world }) {
      const own = activityOf(world, member.id);
      own.allowed = own.allowed.filter((id) => id !== fields.number('idElseUser'));
    },

    '/app/users/userActivityShow.php?showUserRequestActivity'({ member, world }) {
      const { allowed, asking } = activityOf(world, member.id);
      const rows = (ids: number[], status: number) =>
        ids
          .filter((id) => !world.areApart(member, id))
          .map((id) => {
            const { pseudo, name: nom, picture: profile_img } = world.person(id);
            return { id, pseudo, nom, profile_img, status };
          });
      return { statusCode: 1, usersAsked: rows(asking, 0), usersAutorized: rows(allowed, 1) };
    },
  },
};

function find({ fields, world }: Call): Member | undefined {
  return world.members.get(fields.number('idElseUser') || fields.number('idUser'));
}

function likesOf({ id }: Member, { world }: Call) {
  const { pictureLikes } = bonds(world);
  const likes = pictureLikes.get(id) ?? [new Set<number>(), new Set<number>(), new Set<number>()];
  pictureLikes.set(id, likes as [Set<number>, Set<number>, Set<number>]);
  return likes;
}

function votedOn({ id }: Member, { world }: Call) {
  return world.contents.flatMap((content) =>
    'votes' in content ? [{ votes: content.votes.has(id), hashtags: content.hashtags }] : [],
  );
}

/** What the information page tells of a member. */
function infosOf(other: Member, call: Call) {
  const { member, world } = call;
  const { id } = other;
  // A count that grows as something anonymous appears would tell whose it is.
  const isShown = ({ anonymous }: Content) => !anonymous || other === member;
  const contents = world.contents.filter((each) => each.author === id && isShown(each));
  const questions = contents.filter(({ kind }) => kind === 'question_received');
  const blocking = [...world.members.values()].filter(({ blocked }) => blocked.has(id));
  const favourites = favouriteUsers(world);
  // Where else somebody is, a private account tells those alone whom it has let in.
  const { instagram, snapchat } = isOpenTo(other, call)
    ? showcaseOf(other, call)
    : { instagram: null, snapchat: null };
  return {
    isUserExist: 1,
    id,
    pseudo: other.pseudo,
    name: other.name,
    name_color: other.nameColor,
    profileImg: other.picture,
    sex: { string: other.sex && (other.sex === 'F' ? 'Femme' : 'Homme') },
    registerDate: dayOf(other.joined, member),
    snapchat,
    instagram,
    nbVov: bonds(world).vovs.get(id) ?? 0,
    ...averageOf(world, id),
    private: Number(other.isPrivate),
    followStatus: Number(member.follows.has(id)),
    hasBeenBlocked: other.blocked.has(member.id),
    davovidir: other.title ? 1 : 0,
    nbFavorited: [...favourites.values()].filter((users) => users.has(id)).length,
    nbTopContents: contents.filter((content) => content.kind === 'poll' && content.isTop).length,
    spendTimeConnected: `${1 + (id % 40)} h`,
    profileVisits: other.moreFollowers * 2,
    badges: other.badges.length,
    success: other.badges.length * 3,
    nbVotes: votedOn(other, call).filter(({ votes }) => votes).length,
    stats: {
      asked: questions.length,
      askedAnonymous: questions.filter(({ anonymous }) => anonymous).length,
    },
    nbColorsUser: other.colors.size,
    isFavoriteUser: Number(favourites.get(member.id)?.has(id) ?? false),
    isNotificateUser: bonds(world).announced.has(`${id} ${member.id}`),
    ...bestFriendOf(other, call),
    groupInfo: groupInfoOf(other, call),
    nbBlocked: blocking.length,
    userInterest: [...other.hashtags],
  };
}

/** The request that the member answers; it is gone then. */
function takeRequest({ fields, member, world }: Call) {
  const all = bonds(world);
  const asked = all.requests.find(
    ({ from, to }) => from === fields.number('idElseUser') && to === member.id,
  );
  all.requests = all.requests.filter((request) => request !== asked);
  return asked;
}

/** Whose wish to see the member's activity is answered. */
function answer({ fields, member, world }: Call): number | undefined {
  const own = activityOf(world, member.id);
  const asking = own.asking.find((id) => id === fields.number('idElseUser'));
  own.asking = own.asking.filter((id) => id !== asking);
  return asking;
}

const taken = () => refuse(4, 'L’un de vous a déjà un BFF', 'One of you already has a BFF');
const noRequest = () => refuse(404, 'Cette demande n’existe plus', 'This request is gone');
