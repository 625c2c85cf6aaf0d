import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { feedInHand, forYouPage } from '../../../shared/state/feedPages';
import { fetchHomeFromAPI } from '../../../shared/state/fetchers';
import type { DataContent } from '../../../shared/state/records';
import { getState, useStore } from '../../../shared/state/store';
import { Main } from '../../../shared/words/common';
import type { ListView } from '../../../shared/lists/usePagedList';
import { textsNow } from '../../../shared/words/texts';
import { showToast } from '../../../shared/ui/Toast';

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

  const started = useRef(false);
  const start = useEffectEvent(() => {
    if (started.current && rows.length) return;
    started.current = true;
    void fetchHomeFromAPI(0, [], mode());
  });
  useEffect(() => {
    if (shown) start();
  }, [shown]);

  // With contents on screen, a page that can't be had is only told.
  const tell = useEffectEvent(() => rows.length > 0 && showToast(textsNow(Main).errorOccured));
  useEffect(() => {
    if (failed) tell();
  }, [failed]);

  return {
    rows,
    status: rows.length ? 'ready' : failed ? 'failed' : fetching ? 'loading' : 'ready',
    refreshing: fetching && loaded && rows.length > 0,
    loadingMore,
    atEnd,
    refresh: () => {
      if (!fetching) void fetchHomeFromAPI(0, [], mode());
    },
    more: () => {
      if (!fetching && !loadingMore && !atEnd) void fetchHomeFromAPI(1, rows, mode());
    },
  };
}
