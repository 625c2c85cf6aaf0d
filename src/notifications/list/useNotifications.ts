import { useEffect } from 'react';
import { fetchNotificationsFromAPI } from '../../shared/state/fetchers';
import type { DataNotification } from '../../shared/state/notifications';
import { useStore } from '../../shared/state/store';
import { useNextPage } from '../../shared/lists/useNextPage';
import type { ListView } from '../../shared/lists/usePagedList';
import { reload } from './actions';

const step = 50;
/** With fewer on screen there is no second page. */
const fullPage = 40;

/** All that is loaded, and the state of the list; the screen shows the rows of one category. */
export function useNotifications(onRefresh: () => void): {
  loaded: DataNotification[];
  failed: boolean;
  list: Omit<ListView<DataNotification>, 'rows'>;
} {
  const state = useStore(({ notifications }) => notifications);
  const { notifications: loaded, isFetchingNotifications, isFetchingMoreEnd: atEnd } = state;
  const next = useNextPage(step);
  useEffect(() => void fetchNotificationsFromAPI(), []);

  const isFirst = isFetchingNotifications || !state.isLoadedNotifications;
  const refreshing = state.refreshing || (isFetchingNotifications && loaded.length > 0);
  const failed = state.errorNotifications && loaded.length === 0;

  return {
    loaded,
    failed,
    list: {
      status: isFirst && !failed && loaded.length === 0 ? 'loading' : 'ready',
      refreshing,
      loadingMore: state.isFetchingMore,
      isNextLost: next.isNextLost,
      atEnd,
      refresh() {
        onRefresh();
        void next.begin(reload, loaded.length > 0);
      },
      more() {
        const busy = refreshing || isFirst || state.isFetchingMore;
        if (busy || atEnd || failed || loaded.length < fullPage) return;
        const shown = loaded.map(({ id }) => id);
        void next.ask((offset) => fetchNotificationsFromAPI(offset, shown));
      },
    },
  };
}
