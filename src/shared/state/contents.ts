import { sharedValues } from '../basics/sharedValue';
import { isBy } from './ids';
import type { ContentKind, ContentOf, DataContent, UserLook } from './records';

/**
 * The newest version of each content. A vote on one card shows on every list and page that holds
 * the same content, and draws nothing else again. Ids are unique only within a kind.
 */
const newest = sharedValues<DataContent>();

/** The highest id of each kind: what is posted from now on gets a higher one. */
const highest = new Map<string, number>();

export function keepContents(records: DataContent[]): void {
  for (const record of records) {
    const { typeContent: kind, id } = record;
    newest.set(keyOf(kind, id), record);
    highest.set(kind, Math.max(highestIdOf(kind), Number(id) || 0));
  }
}

export function highestIdOf(kind: string): number {
  return highest.get(kind) ?? 0;
}

/** Does nothing for a content that was never kept. */
export function changeContent<Kind extends ContentKind>(
  kind: Kind,
  id: string,
  change: (record: ContentOf<Kind>) => ContentOf<Kind>,
): void {
  const key = keyOf(kind, id);
  const record = newest.get(key);
  if (record) newest.set(key, change(record as ContentOf<Kind>));
}

/** Whoever posted them looks different from now on. */
export function changeAuthor(idUser: string, look: Partial<UserLook>): void {
  for (const key of newest.keys()) {
    const record = newest.get(key)!;
    const isNamed = 'anonymous' in record && !record.anonymous;
    if (isNamed && isBy(record, idUser)) newest.set(key, { ...record, ...look });
  }
}

/** For a card, which holds the record itself: works also where no list has kept it. */
export function changeShown<Content extends DataContent>(
  record: Content,
  change: (record: Content) => Content,
): void {
  const key = keyOf(record.typeContent, record.id);
  newest.set(key, change((newest.get(key) ?? record) as Content));
}

export function newestContent<Content extends DataContent>(record: Content): Content {
  return asPlaced(record, newest.get(keyOf(record.typeContent, record.id)));
}

/** What is known of a content while its own page still loads. */
export function knownContent(kind: string, id: string): DataContent | null {
  return newest.get(`${kind}/${id}`) ?? null;
}

export function useContent<Content extends DataContent>(record: Content): Content {
  return asPlaced(record, newest.useValue(keyOf(record.typeContent, record.id)));
}

export const forgetContents = newest.clear;

function keyOf(kind: ContentKind, id: string): string {
  return `${kind}/${id}`;
}

/** What belongs to the place where a content stands, not to the content: who brought it there. */
const placeFields = [
  'index',
  'comments',
  'interest',
  'isSuggestComment',
  'descContentHeader',
  'id_user_repost',
  'idRepost',
  'pseudoUserRepost',
  'profileImgUserRepost',
  'premium_user_repost',
  'msg',
  'date_repost',
];

function asPlaced<Content extends DataContent>(
  record: Content,
  latest: DataContent | undefined,
): Content {
  if (!latest || latest === record) return record;
  const place = Object.entries(record).filter(([field]) => placeFields.includes(field));
  return { ...(latest as Content), ...Object.fromEntries(place) };
}
