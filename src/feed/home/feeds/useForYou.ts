import type { PagedRows } from '../../../shared/lists/usePagedList';
import { forYouPage } from '../../../shared/state/feedPages';
import type { DataContent } from '../../../shared/state/records';
import { getState } from '../../../shared/state/store';
import { useFeed } from './useFeed';

/** Contents chosen for the member. */
export function useForYou(shown: boolean, away: boolean): PagedRows<DataContent> {
  return useFeed({
    shown,
    away,
    isOwn: true,
    page: ({ first, shown: rows }) =>
      forYouPage(first ? 0 : 1, rows, getState().homeReducers.homeStatus),
    rows: (contents) => contents,
    keepsOnEmpty: true,
  });
}
