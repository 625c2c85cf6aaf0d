import { freshness } from '../basics/freshness';
import { sharedValues } from '../basics/sharedValue';
import { perStay } from '../net/session';
import { isBy } from './ids';
import type { ContentKind, ContentOf, DataContent, UserLook } from './records';
import { askedAtOf } from './records';

/**
 * The newest version of each content. A vote on one card shows on every list and page that holds
 * the same content, and draws nothing else again. Ids are unique only within a kind.
 */
const newest = perStay(sharedValues<DataContent>());

const fresh = perStay(freshness());

function put(key: string, record: DataContent): void {
  fresh.touch(key);
  newest.set(key, record);
}

/** The highest id of each kind: what is posted from now on gets a higher one. */
const highest = new Map<string, number>();

export function keepContents(records: DataContent[]): void {
  for (const record of records) {
    const { typeContent: kind, id } = record;
    const key = keyOf(kind, id);
    if (fresh.takes(askedAtOf(record), key)) newest.set(key, record);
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
  if (record) put(key, change(record as ContentOf<Kind>));
}

/** Whoever posted them looks different from now on. */
export function changeAuthor(idUser: string, look: Partial<UserLook>): void {
  for (const key of newest.keys()) {
    const record = newest.get(key)!;
    const isNamed = 'anonymous' in record && !record.anonymous;
    if (isNamed && isBy(record, idUser)) put(key, { ...record, ...look });
  }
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

/** What is known of a content while its own page still loads, where nobody has brought it. */
export function knownContent(kind: string, id: string): DataContent | null {
  const known = newest.get(`${kind}/${id}`) ?? null;
  return known && 'id_user_repost' in known ? { ...known, id_user_repost: null } : known;
}

export function useContent<Content extends DataContent>(record: Content): Content {
  return asPlaced(record, newest.useValue(keyOf(record.typeContent, record.id)));
}

/** All that any list has shown. */
export const knownContents = (): DataContent[] =>
  newest.keys().flatMap((key) => newest.get(key) ?? []);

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
