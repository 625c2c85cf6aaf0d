import type { Content, Member, Reply } from '../world/types';
import type { View } from './view';

/** Whether a member sees what somebody posts, asks and answers. */
export const isOpenTo = (owner: Member, { member }: View) =>
  owner === member ||
  (!owner.blocked.has(member.id) && (!owner.isPrivate || member.follows.has(owner.id)));

/** On whose profile it stands; undefined for what is anonymous. A question is its receiver's. */
export function hostOf(content: Content): number | undefined {
  if (content.kind === 'question_received') return content.receiver;
  return content.anonymous ? undefined : content.author;
}

/** Whether a member may see a content, whatever list it stands in. */
export function mayRead(content: Content, { world, member }: View): boolean {
  const { author, isHidden, isPrivate } = content;
  const host = hostOf(content) ?? author;
  if (author === member.id || host === member.id) return true;
  if (world.areApart(member, author) || world.areApart(member, host)) return false;
  if (member.staff) return true;
  const isWaiting = content.kind === 'question_received' && content.answer === null;
  const isClosed = isPrivate || world.members.get(hostOf(content) ?? 0)?.isPrivate;
  return !isHidden && !isWaiting && (!isClosed || member.follows.has(host));
}

/** Nothing where the member may not see it. */
export function findContent(view: View, kind: string, id: number): Content | undefined {
  const content = view.world.content(kind, id);
  return content && mayRead(content, view) ? content : undefined;
}

/** Staff have taken some comments and replies out of sight. */
export const mayMeet = ({ isHidden, author }: Reply, { member }: View) =>
  !isHidden || author === member.id || member.staff > 0;

/** Nothing where the member may not see the comment, or the content that it stands under. */
export function findComment(view: View, id: number) {
  const found = view.world.comments.get(id);
  return found && mayMeet(found.comment, view) && mayRead(found.under, view) ? found : undefined;
}

export function findReply(view: View, id: number): Reply | undefined {
  const found = view.world.replies.get(id);
  const isOpen = found && mayMeet(found.reply, view) && findComment(view, found.under.id);
  return isOpen ? found.reply : undefined;
}

/** What feeds and lists hold for a member, newest first. */
export function readableContents(view: View): Content[] {
  const { world, member } = view;
  return world.contents.filter(
    (content) =>
      mayRead(content, view) &&
      !content.isHidden &&
      !member.masked.has(content.author) &&
      !(content.kind === 'question_received' && member.masked.has(content.receiver)) &&
      isInLanguage(content, member) &&
      !(content.kind === 'question_received' && content.answer === null) &&
      !(content.kind === 'comment_repost' && !mayRead(content.under, view)),
  );
}

/** French speakers read everything; the others English alone, unless they asked for all. */
const isInLanguage = ({ lang }: Content, member: Member) =>
  member.lang === 'FR' || member.allLanguages || lang === 'EN';
