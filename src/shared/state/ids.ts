import { isMe } from '../net/session';
import type { ContentKind, DataContent } from './records';

/** An id as a caller may still hold it: from a route, a push, a sheet. */
export type Id = string | number;

export function sameId(one: Id, other: Id): boolean {
  return String(one) === String(other);
}

/** What is written from now on gets a higher one; what isn't sent yet has none that counts. */
export function highestId(rows: readonly { id: Id }[]): number {
  return Math.max(0, ...rows.map(({ id }) => Number(id) || 0));
}

/** Ids of contents are unique only within a kind. */
export interface ContentNamed {
  value: Id;
  typeContent: ContentKind;
}

export function isNamed(content: DataContent, { value, typeContent }: ContentNamed): boolean {
  return content.typeContent === typeContent && sameId(content.id, value);
}

/** Its place in a list, which may hold a content twice: as itself, and shown on by somebody. */
export function contentKey(content: DataContent): string {
  const { typeContent: kind, id } = content;
  // Nobody shows these on, and one that was just answered has no index yet.
  if (kind === 'question_received') return `${kind}/${id}`;
  const place = 'id_user_repost' in content ? content.id_user_repost : content.index;
  return `${kind}/${id}/${place ?? ''}`;
}

export function isBy(content: DataContent, idUser: Id): boolean {
  return 'id_user' in content && sameId(content.id_user, idUser);
}

/** A content that was deleted, or only the member's own repost of it. */
export interface Deleted extends ContentNamed {
  repost?: boolean;
}

export function isDeleted(content: DataContent, deleted: Deleted): boolean {
  return isNamed(content, deleted) && (!deleted.repost || isOwnRepost(content));
}

function isOwnRepost(content: DataContent): boolean {
  return 'id_user_repost' in content && !!content.id_user_repost && isMe(content.id_user_repost);
}
