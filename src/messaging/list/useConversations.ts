import { useEffect, useEffectEvent, useRef } from 'react';
import { fetchMessagesFromAPI } from '../../shared/state/fetchers';
import type { DataConversation } from '../../shared/state/messages';
import { useStore } from '../../shared/state/store';
import type { ListView } from '../../shared/lists/usePagedList';
import { watchFront } from '../../platform/appState';

const step = 20;
/** With fewer on screen there is no second page. */
const fullPage = 10;

/** The member's conversations, which the store holds; they are asked for anew when the app comes back. */
export function useConversations(): ListView<DataConversation> {
  const state = useStore(({ messages }) => messages);
  const { messages: rows, isFetching, isFetchingMore, isFetchingMoreEnd: atEnd } = state;
  const offset = useRef(0);
  const refreshing = state.refreshing || (isFetching && rows.length > 0);

  function reload() {
    offset.current = 0;
    void fetchMessagesFromAPI(0, [], true);
  }
  const comeBack = useEffectEvent(reload);
  useEffect(() => {
    void fetchMessagesFromAPI();
    return watchFront((front) => {
      if (front) comeBack();
    });
  }, []);

  const isLoading = isFetching || (!state.isLoadedMessages && !state.errorMessages);
  return {
    rows,
    status:
      rows.length > 0 ? 'ready' : isLoading ? 'loading' : state.errorMessages ? 'failed' : 'ready',
    refreshing,
    loadingMore: isFetchingMore,
    atEnd,
    refresh() {
      if (!refreshing && !isFetching && !isFetchingMore) reload();
    },
    more() {
      if (refreshing || isFetching || isFetchingMore || atEnd || rows.length < fullPage) return;
      offset.current += step;
      void fetchMessagesFromAPI(
        offset.current,
        rows.map(({ id_conversations }) => id_conversations),
      );
    },
  };
}
