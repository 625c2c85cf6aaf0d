import type { Content, Member, Reply } from '../world/types';
import type { View } from './view';

/** Whether a member sees what somebody posts, asks and answers. */
export const isOpenTo = (owner: Member, { member, world }: View) =>
  owner === member ||
  (!world.areApart(member, owner.id) && (!owner.isPrivate || member.follows.has(owner.id)));

/** On whose profile it stands; undefined for what is anonymous. A question is its receiver's. */
export function hostOf(content: Content): number | undefined {
  if (content.kind === 'question_received') return content.receiver;
  return content.anonymous ? undefined : content.author;
}

/** Whether a block stands between a member and what somebody has written, there or under it. */
function isApart({ author, anonymous }: Reply | Content, { date }: Content, view: View): boolean {
  return !view.atWork && view.world.areApart(view.member, author, anonymous ? date : undefined);
}

/** Whether a block stands between a member and those whom a content shows. */
function isKeptFrom(content: Content, view: View): boolean {
  const { member, world, atWork } = view;
  if (content.kind === 'question_received') {
    // What somebody has answered stays theirs, whoever asked.
    if (content.receiver === member.id && content.answer !== null) return false;
    if (!atWork && world.areApart(member, content.receiver)) return true;
  }
  const isRepost = content.kind === 'comment_repost';
  return (
    isApart(content, content, view) || (isRepost && isApart(content.comment, content.under, view))
  );
}

/** Whether a member may see a content, whatever list it stands in. */
export function mayRead(content: Content, view: View): boolean {
  const { world, member } = view;
  const { author, isHidden, isPrivate } = content;
  const host = hostOf(content) ?? author;
  if (isKeptFrom(content, view)) return false;
  if (author === member.id || host === member.id || member.staff) return true;
  const isWaiting = content.kind === 'question_received' && content.answer === null;
  const isClosed = isPrivate || world.members.get(hostOf(content) ?? 0)?.isPrivate;
  return !isHidden && !isWaiting && (!isClosed || member.follows.has(host));
}

/** Nothing where the member may not see it. */
export function findContent(view: View, kind: string, id: number): Content | undefined {
  const content = view.world.content(kind, id);
  return content && mayRead(content, view) ? content : undefined;
}

/** Whether a member may see a comment or a reply; staff have taken some out of sight. */
export const mayMeet = (said: Reply, under: Content, view: View) =>
  said.author === view.member.id ||
  (!isApart(said, under, view) && (!said.isHidden || view.member.staff > 0));

/** Nothing where the member may not see the comment, or the content that it stands under. */
export function findComment(view: View, id: number) {
  const found = view.world.comments.get(id);
  return found && mayMeet(found.comment, found.under, view) && mayRead(found.under, view)
    ? found
    : undefined;
}

export function findReply(view: View, id: number): Reply | undefined {
  const found = view.world.replies.get(id);
  const comment = found && findComment(view, found.under.id);
  return comment && mayMeet(found.reply, comment.under, view) ? found.reply : undefined;
}

/** What feeds and lists hold for a member, newest first. */
export function readableContents(view: View): Content[] {
  const { world, member } = view;
  return world.contents.filter(
    (content) =>
      mayRead(content, view) &&
      !content.isHidden &&
      // Nothing anonymous goes with its author, or it would tell who that is.
      (content.anonymous || !member.masked.has(content.author)) &&
      !(content.kind === 'question_received' && member.masked.has(content.receiver)) &&
      isInLanguage(content, member) &&
      !(content.kind === 'question_received' && content.answer === null) &&
      !(content.kind === 'comment_repost' && !mayRead(content.under, view)),
  );
}

/** French speakers read everything; the others English alone, unless they asked for all. */
const isInLanguage = ({ lang }: Content, member: Member) =>
  member.lang === 'FR' || member.allLanguages || lang === 'EN';
