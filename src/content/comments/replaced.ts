import type { Comment } from './comment';

export function replaced(
  rows: Comment[],
  id: string,
  change: (now: Comment) => Comment,
): Comment[] {
  return rows.map((row) => (row.id === id ? change(row) : row));
}
