import { useSignal } from '../basics/signal';
import type { Deleted } from '../state/ids';
import { isDeleted } from '../state/ids';
import type { DataContent } from '../state/records';
import { contentDeleted } from '../state/signals';

/** Takes a content that the member deletes out of a list which holds its own rows. */
export function useDeleted(take: (leaves: (row: unknown) => boolean) => void): void {
  useSignal(contentDeleted, (deleted) => take((row) => isContent(row, deleted)));
}

/** Any list may hold contents. */
function isContent(row: unknown, deleted: Deleted): boolean {
  return typeof row === 'object' && row !== null && isDeleted(row as DataContent, deleted);
}
