/*
 * Takes a member out of the world, along with what others hold of them. deleteMember ends their
 * sessions and removes the member and their contents first, then forget clears the lists of
 * everybody else, and throwFilesAway ends with their verification and uploads. The member object
 * itself is still needed until then, as its id and gates lead to what has to go.
 */
import { throwAway } from '../closedMedias';
import type { Member } from '../world/types';
import type { World } from '../world/world';
import { dropIdentity, verifications } from './identity';

export function deleteMember(world: World, member: Member): void {
  endSessions(world, member);
  world.members.delete(member.id);
  // filter makes a list of its own, so the loop does not depend on world.contents staying as it is
  // during removal.
  for (const content of world.contents.filter(({ author }) => author === member.id)) {
    world.remove(content);
  }
  forget(world, member);
  throwFilesAway(world, member);
}

/**
 * A member may have several sessions. They are gathered into an array before endSessions ends the
 * first.
 */
export const sessionsOf = (world: World, { id }: Member): string[] =>
  [...world.sessions].flatMap(([session, owner]) => (owner === id ? [session] : []));

export function endSessions(world: World, member: Member): void {
  for (const session of sessionsOf(world, member)) world.endSession(session);
}

/** All that they ever sent, but for what the team has to judge others by. */
function throwFilesAway(world: World, member: Member): void {
  dropIdentity(world, member);
  verifications(world).delete(member.id);
  for (const [address, { by }] of world.uploads) {
    // Uploads whose address starts with admin/averts_ or admin/reports_ stay, even when this
    // member sent them.
    const isCase = /^admin\/(averts|reports)_/.test(address);
    if (by === member.id && !isCase) world.uploads.delete(address);
  }
}

/** What others hold of somebody who left would point to nobody. */
function forget(world: World, { id }: Member): void {
  for (const other of world.members.values()) {
    for (const people of [other.follows, other.followRequests, other.blocked, other.masked]) {
      people.delete(id);
    }
  }
  for (const content of world.contents) {
    content.comments = content.comments.filter((comment) => comment.author !== id);
    content.reposts = content.reposts.filter((repost) => repost.member !== id);
    for (const comment of content.comments) {
      comment.replies = comment.replies.filter((reply) => reply.author !== id);
    }
  }
  // These were written by others, so deleteMember has not picked them by author: questions put to
  // the member, and reposts of a comment of theirs.
  world.contents = world.contents.filter(
    (content) =>
      !(content.kind === 'question_received' && content.receiver === id) &&
      !(content.kind === 'comment_repost' && content.comment.author === id),
  );
  world.stories = world.stories.filter((story) => story.author !== id);
  // Messages go in both directions. The file of a live photo has to be thrown away here, while the
  // message that names it is still at hand.
  world.messages = world.messages.filter((message) => {
    const stays = message.from !== id && message.to !== id;
    if (!stays && message.type === 'live_photo') {
      throwAway(world, 'social/msg_media_live', message.text);
    }
    return stays;
  });
  world.notices = world.notices.filter(({ from, to }) => from !== id && to !== id);
  world.games = world.games.filter((game) => game.author !== id);
  for (const group of world.groups.values()) {
    group.members.delete(id);
    group.requests.delete(id);
    group.messages = group.messages.filter(({ author }) => author !== id);
    // A group goes with its owner, whoever else is in it.
    if (group.owner === id) world.groups.delete(group.id);
  }
}
