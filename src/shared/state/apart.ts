import { isMe } from '../net/session';
import { useStore } from './store';

/** How records name whom they are by, about or from. */
const names = [
  'id_user',
  'idUser',
  'id_else_user',
  'idElseUser',
  'id_user_repost',
  'idUserRepost',
  'id_user_comment',
  'id_user_send',
] as const;

/** The members whom a row of any list shows; a row that is a member goes by its own id. */
export function peopleIn(row: object): unknown[] {
  const record = row as Record<string, unknown>;
  const named = names.filter((name) => name in record);
  const people = named.map((name) => record[name]).filter(Boolean);
  const isMember = 'pseudo' in record && (!named.length || 'isFollowing' in record);
  return !people.length && isMember ? [record.id] : people;
}

/** What the member has answered stays theirs, whoever asked. */
const isOwnAnswer = (row: object) =>
  'typeContent' in row &&
  row.typeContent === 'question_received' &&
  'id_else_user' in row &&
  isMe(String(row.id_else_user)) &&
  'message' in row &&
  !!row.message;

/**
 * The rows without those from whom the member is apart, as either has blocked the other: they go as soon
 * as a block is set, and are back when it is lifted. Rows may stand side by side. `everybody`: all of
 * them, for staff at work.
 */
export function useTogether<Row>(rows: readonly Row[], everybody = false): Row[] {
  const apart = useStore((state) => state.profileUpdate.allBlockedAndBlockerUsers);
  return apart.length && !everybody ? together(rows, apart) : (rows as Row[]);
}

/** How many there are, of whom these rows came along: without those whom a block has taken away since. */
export const useCountTogether = (count: number, rows: readonly unknown[]): number =>
  Math.max(0, count - rows.length + useTogether(rows).length);

export function together<Row>(rows: readonly Row[], apart: readonly string[]): Row[] {
  const isShown = (row: unknown) =>
    typeof row !== 'object' ||
    !row ||
    isOwnAnswer(row) ||
    !peopleIn(row).some((id) => apart.includes(String(id)));
  const isWhole = (row: Row) => (Array.isArray(row) ? row.every(isShown) : isShown(row));
  if (rows.every(isWhole)) return rows as Row[];
  return rows
    .map((row) => (Array.isArray(row) ? (row.filter(isShown) as Row) : row))
    .filter((row) => (Array.isArray(row) ? row.length > 0 : isShown(row)));
}
