import type { ContentKind, DataContent } from './records';

/** An id as a caller may still hold it: from a route, a push, a sheet. */
export type Id = string | number;

export function sameId(one: Id, other: Id): boolean {
  return String(one) === String(other);
}

/** Ids of contents are unique only within a kind. */
export interface ContentNamed {
  value: Id;
  typeContent: ContentKind;
}

export function isNamed(content: DataContent, { value, typeContent }: ContentNamed): boolean {
  return content.typeContent === typeContent && sameId(content.id, value);
}
