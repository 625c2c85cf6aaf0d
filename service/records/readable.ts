import type { Content, Member } from '../world/types';
import type { View } from './view';

/** Whether a member may see a content, whatever list it stands in. */
export function mayRead(content: Content, { world, member }: View): boolean {
  const { author, isHidden, isPrivate } = content;
  if (author === member.id) return true;
  if (world.areApart(member, author)) return false;
  if (member.staff) return true;
  const isClosed = isPrivate || (world.members.get(author)?.isPrivate && !content.anonymous);
  return !isHidden && (!isClosed || member.follows.has(author));
}

/** Nothing where the member may not see it. */
export function findContent(view: View, kind: string, id: number): Content | undefined {
  const content = view.world.content(kind, id);
  return content && mayRead(content, view) ? content : undefined;
}

/** What feeds and lists hold for a member, newest first. */
export function readableContents(view: View): Content[] {
  const { world, member } = view;
  return world.contents.filter(
    (content) =>
      mayRead(content, view) &&
      !content.isHidden &&
      !member.masked.has(content.author) &&
      isInLanguage(content, member) &&
      !(content.kind === 'question_received' && content.answer === null) &&
      !(content.kind === 'comment_repost' && !mayRead(content.under, view)),
  );
}

/** French speakers read everything; the others English alone, unless they asked for all. */
const isInLanguage = ({ lang }: Content, member: Member) =>
  member.lang === 'FR' || member.allLanguages || lang === 'EN';
