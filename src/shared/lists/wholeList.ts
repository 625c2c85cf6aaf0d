import type { LoadedState } from '../ask/useLoaded';
import type { ListView } from './usePagedList';

/** For `PagedList`: rows that came all at once. `of` is where they come from. */
export function wholeList<Row>(
  rows: Row[],
  { refreshing, refresh }: Pick<LoadedState<unknown>, 'refreshing' | 'refresh'>,
): ListView<Row> {
  const end = { loadingMore: false, atEnd: true, more() {} };
  return { ...end, rows, status: 'ready', error: '', refreshing, refresh };
}

/** So many of them side by side. */
export function inRows<Item>(items: readonly Item[], length: number): Item[][] {
  const starts = items.flatMap((_, place) => (place % length ? [] : [place]));
  return starts.map((start) => items.slice(start, start + length));
}
