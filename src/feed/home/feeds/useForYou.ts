import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { feedInHand, forYouPage } from '../../../shared/state/feedPages';
import { fetchHomeFromAPI } from '../../../shared/state/fetchers';
import type { DataContent } from '../../../shared/state/records';
import { getState, useStore } from '../../../shared/state/store';
import { useNextPage } from '../../../shared/lists/useNextPage';
import type { ListView } from '../../../shared/lists/usePagedList';

/** Contents chosen for the member. The store holds them; they are first asked for once `shown`. */
export function useForYou(shown: boolean): ListView<DataContent> {
  const stored = useStore((state) => state.homeReducers.homeContents);
  const loaded = useStore((state) => state.homeReducers.showedHomeContents);
  const fetching = useStore((state) => state.homeReducers.isFetchingHome);
  const loadingMore = useStore((state) => state.homeReducers.isFetchingMoreContents);
  const atEnd = useStore((state) => state.homeReducers.isEndMoreContentsHome);
  const failed = useStore((state) => state.homeReducers.errorHomeContents);
  const mode = () => getState().homeReducers.homeStatus;
  const [inHand] = useState(() => feedInHand(forYouPage(0, [], mode())) ?? []);
  const rows = loaded ? stored : inHand;

  const next = useNextPage();
  const started = useRef(false);
  const start = useEffectEvent(() => {
    if (started.current && rows.length) return;
    started.current = true;
    void fetchHomeFromAPI(0, [], mode());
  });
  useEffect(() => {
    if (shown) start();
  }, [shown]);

  return {
    rows,
    status: rows.length ? 'ready' : failed ? 'failed' : fetching ? 'loading' : 'ready',
    refreshing: fetching && loaded && rows.length > 0,
    loadingMore,
    isNextLost: next.isNextLost,
    atEnd,
    refresh: () => {
      if (!fetching) void next.begin(() => fetchHomeFromAPI(0, [], mode()), rows.length > 0);
    },
    more: () => {
      if (!fetching && !loadingMore && !atEnd) {
        void next.ask(() => fetchHomeFromAPI(1, rows, mode()));
      }
    },
  };
}
