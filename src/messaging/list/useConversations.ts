import { useEffect, useEffectEvent } from 'react';
import { useSignal } from '../../shared/basics/signal';
import { fetchMessagesFromAPI } from '../../shared/state/fetchers';
import type { DataConversation } from '../../shared/state/messages';
import { newsMissed } from '../../shared/state/signals';
import { useStore } from '../../shared/state/store';
import { useNextPage } from '../../shared/lists/useNextPage';
import type { ListView } from '../../shared/lists/usePagedList';
import { watchFront } from '../../platform/appState';

const step = 20;
/** With fewer on screen there is no second page. */
const fullPage = 10;

/** The member's conversations, which the store holds: asked for anew when the app, or its line, is back. */
export function useConversations(): ListView<DataConversation> {
  const state = useStore(({ messages }) => messages);
  const { messages: rows, isFetching, isFetchingMore, isFetchingMoreEnd: atEnd } = state;
  const next = useNextPage(step);
  const refreshing = state.refreshing || (isFetching && rows.length > 0);

  const reload = (isTold: boolean) =>
    void next.begin(() => fetchMessagesFromAPI(0, [], true), isTold);
  const comeBack = useEffectEvent(() => reload(false));
  useEffect(() => {
    void fetchMessagesFromAPI();
    return watchFront((front) => {
      if (front) comeBack();
    });
  }, []);
  useSignal(newsMissed, () => reload(false));

  const isLoading = isFetching || (!state.isLoadedMessages && !state.errorMessages);
  return {
    rows,
    status:
      rows.length > 0 ? 'ready' : isLoading ? 'loading' : state.errorMessages ? 'failed' : 'ready',
    refreshing,
    loadingMore: isFetchingMore,
    isNextLost: next.isNextLost,
    atEnd,
    refresh() {
      if (!refreshing && !isFetching && !isFetchingMore) reload(rows.length > 0);
    },
    more() {
      if (refreshing || isFetching || isFetchingMore || atEnd || rows.length < fullPage) return;
      const shown = rows.map(({ id_conversations }) => id_conversations);
      void next.ask((offset) => fetchMessagesFromAPI(offset, shown));
    },
  };
}
