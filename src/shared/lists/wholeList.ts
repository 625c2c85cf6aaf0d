import type { LoadedState } from '../ask/useLoaded';
import type { ListView } from './usePagedList';

type Source = Pick<LoadedState<unknown>, 'refreshing' | 'refresh'> &
  Partial<Pick<LoadedState<unknown>, 'status' | 'error'>>;

/** For `PagedList`: rows that come all at once, and where they come from. */
export function wholeList<Row>(
  rows: Row[],
  { status = 'ready', error, refreshing, refresh }: Source,
): ListView<Row> {
  const end = { loadingMore: false, atEnd: true, more() {} };
  return { ...end, rows, status, error, refreshing, refresh };
}

/** So many of them side by side. */
export function inRows<Item>(items: readonly Item[], length: number): Item[][] {
  const starts = items.flatMap((_, place) => (place % length ? [] : [place]));
  return starts.map((start) => items.slice(start, start + length));
}
