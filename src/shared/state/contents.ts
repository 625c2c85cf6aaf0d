import { useSyncExternalStore } from 'react';
import type { ContentKind, ContentOf, DataContent } from './records';

/**
 * The newest version of each content. A vote on one card shows on every list and page that holds
 * the same content, and draws nothing else again. Ids are unique only within a kind.
 */
const newest = new Map<string, DataContent>();
const watchers = new Map<string, Set<() => void>>();

export function keepContents(records: DataContent[]): void {
  for (const record of records) put(keyOf(record.typeContent, record.id), record);
}

/** Does nothing for a content that was never kept. */
export function changeContent<Kind extends ContentKind>(
  kind: Kind,
  id: string,
  change: (record: ContentOf<Kind>) => ContentOf<Kind>,
): void {
  const key = keyOf(kind, id);
  const record = newest.get(key);
  if (record) put(key, change(record as ContentOf<Kind>));
}

/** For a card, which holds the record itself: works also where no list has kept it. */
export function changeShown<Content extends DataContent>(
  record: Content,
  change: (record: Content) => Content,
): void {
  const key = keyOf(record.typeContent, record.id);
  put(key, change((newest.get(key) ?? record) as Content));
}

export function newestContent<Content extends DataContent>(record: Content): Content {
  return asPlaced(record, newest.get(keyOf(record.typeContent, record.id)));
}

/** What is known of a content while its own page still loads. */
export function knownContent(kind: string, id: string): DataContent | null {
  return newest.get(`${kind}/${id}`) ?? null;
}

export function useContent<Content extends DataContent>(record: Content): Content {
  const key = keyOf(record.typeContent, record.id);
  const read = () => newest.get(key);
  return asPlaced(
    record,
    useSyncExternalStore((changed) => watch(key, changed), read, read),
  );
}

export function forgetContents(): void {
  const keys = [...newest.keys()];
  newest.clear();
  for (const key of keys) tell(key);
}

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

function put(key: string, record: DataContent): void {
  if (newest.get(key) === record) return;
  newest.set(key, record);
  tell(key);
}

function tell(key: string): void {
  watchers.get(key)?.forEach((changed) => changed());
}

function watch(key: string, changed: () => void): () => void {
  const watching = watchers.get(key) ?? new Set();
  watchers.set(key, watching.add(changed));
  return () => {
    watching.delete(changed);
    if (watching.size === 0) watchers.delete(key);
  };
}
