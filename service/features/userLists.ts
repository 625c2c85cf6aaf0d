/*
 * Answers one request for a list of members, picked by a type string. The handler hands that type
 * to idsOf, which turns it and secondId into plain ids, or into an empty array when the owner,
 * content or type isn't found. The handler then drops repeats, ids the app already holds and
 * members kept apart, and sends one page of public profiles. Votes for the asking member can
 * instead be answered with faceless placeholders.
 */
import type { Call, Feature } from '../feature';
import { bonds } from '../records/bonds';
import { followersOf } from '../records/hashtags';
import { seesVoters, votersFor } from '../records/contest';
import { hiddenFace, publicUser } from '../records/members';
import { findComment, findContent, findReply, isOpenTo } from '../records/readable';
import { showcaseOf } from '../records/showcase';
import { tracesOf } from '../records/traces';
import type { Member, Reply } from '../world/types';

const PAGE = 20;
/** The information sheet on seeing the answers of others. */
const ABOUT_ANSWERS = 61;

/** Who follows, likes, voted and reposted. */
export const userLists: Feature = {
  members: {
    '/app/users/userShow.php'(call) {
      const { fields, member, world } = call;
      const type = fields.text('type');
      const isContent = type === 'pollVotes' || type === 'pollPhotosVotes';
      // Read before the next line adds the sheet: the first request for answers gives 0 and later
      // ones 1. Other types give 1 straight away.
      const isUserAlreadyPopup = Number(!isContent || member.popups.has(ABOUT_ANSWERS));
      if (isContent) member.popups.add(ABOUT_ANSWERS);

      // Entries are text, so ids go through String before the lookup; a bare number would never
      // match.
      const shown = new Set(fields.list('indexAlreadyLoaded'));
      if (type === 'votesDavovidir' && !seesVoters(call)) {
        // Placeholders come only while nothing is loaded yet, or each further page would repeat
        // them. Three voters give the ids -1, -2 and -3.
        const number = shown.size ? 0 : votersFor(world, member.id).length;
        const hidden = { ...hiddenFace, isHidden: 1, isFollowing: null };
        const users = Array.from({ length: number }, (_, place) => ({ ...hidden, id: -1 - place }));
        return { statusCode: 1, users, canShow: false };
      }
      // The Set keeps the order of idsOf. Filtering comes before the page is cut, so a page falls
      // short only when the list runs out.
      const users = [...new Set(idsOf(type, call))]
        .filter((id) => !shown.has(String(id)) && !world.areApart(member, id))
        .flatMap((id) => world.members.get(id) ?? []);
      return {
        statusCode: 1,
        users: users.slice(0, PAGE).map((user) => publicUser(user, call)),
        isContent: Number(isContent),
        isUserAlreadyPopup,
        noFollowerUserNB: [...member.follows].filter(
          (id) => !world.members.get(id)?.follows.has(member.id),
        ).length,
        unfollowedNB: tracesOf(world, 'unfollow', { to: member.id }).length,
      };
    },
  },
};

/** The members of a list; nobody where the member may not see it. */
function idsOf(type: string, call: Call): number[] {
  const { fields, world } = call;
  // What this id names depends on the type: a member, a content, a comment, a reply or a showcase
  // entry.
  const id = fields.number('secondId');
  const owner = world.members.get(id);
  switch (type) {
    case 'followers':
      return owner && showsFollows(owner, call) ? world.followersOf(owner).map(idOf) : [];
    case 'follows':
      return owner && showsFollows(owner, call) ? [...owner.follows] : [];
    case 'like_profile_pictures':
      if (!owner || world.areApart(call.member, id)) return [];
      // Photos count from 1, so photoNB 1 reads index 0; a number without a photo gives an empty
      // list.
      return [...(bonds(world).pictureLikes.get(id)?.[fields.number('photoNB') - 1] ?? [])];
    case 'like_vuzidirizo': {
      // The id doesn't say whose showcase holds the entry, so those of all members not kept apart
      // are searched.
      const entries = [...world.members.values()]
        .filter((member) => !world.areApart(call.member, member.id))
        .flatMap((member) => showcaseOf(member, call).entries);
      return [...(entries.find((entry) => entry.id === id)?.likes ?? [])];
    }
    case 'hashtagsFollowers':
      return followersOf(world, fields.text('hashtag').replace(/^#/, '').toLowerCase()).map(idOf);
    case 'votesDavovidir':
      return votersFor(world, call.member.id);
    case 'pollVotes':
      return votersOf('poll', id, call);
    case 'pollPhotosVotes':
      return votersOf('poll_photos', id, call);
    case 'pollRepost':
      return repostersOf('poll', id, call);
    case 'pollPhotosRepost':
      return repostersOf('poll_photos', id, call);
    case 'opinionRepost':
      return repostersOf('opinion', id, call);
  }

  if (type.endsWith('_comment_like')) return likersOf(findComment(call, id)?.comment);
  if (type.endsWith('_comment_repost')) return [...(findComment(call, id)?.comment.reposts ?? [])];
  if (type.endsWith('_answer_like')) return likersOf(findReply(call, id));
  return [];
}

const idOf = ({ id }: Member) => id;
const likersOf = (item?: Reply) => [...(item?.reactions.keys() ?? [])];

function showsFollows(owner: Member, call: Call): boolean {
  // Members see their own lists whatever they have hidden from others.
  return owner === call.member || (isOpenTo(owner, call) && !showcaseOf(owner, call).hidesFollows);
}

function votersOf(kind: string, id: number, call: Call): number[] {
  const content = findContent(call, kind, id);
  // Kinds of content without votes give an empty list.
  return content && 'votes' in content ? [...content.votes.keys()] : [];
}

const repostersOf = (kind: string, id: number, call: Call) =>
  findContent(call, kind, id)?.reposts.map(({ member }) => member) ?? [];
