import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';
import { uptime } from '../../platform/uptime';
import { useSignal } from '../../shared/basics/signal';
import type { PagedRows } from '../../shared/lists/usePagedList';
import { usePages } from '../../shared/lists/usePagedList';
import { conversationsPage } from '../../shared/state/conversationPages';
import type { DataConversation } from '../../shared/state/messages';
import { conversationOutdated, newsMissed } from '../../shared/state/signals';
import { dispatch, useStore } from '../../shared/state/store';

const fiveMinutes = 300_000;

/** The member's conversations, which the store holds: asked for anew when the app, or its line, is back,
 * and when they say more than it has heard. */
export function useConversations(): PagedRows<DataConversation> {
  const askedAt = useRef(0);
  const conversations = usePages(
    {
      of: null,
      keyOf: ({ idElseUser }) => idElseUser,
      page: ({ offset, shown }) =>
        conversationsPage(
          offset,
          shown.map(({ id_conversations }) => id_conversations),
        ),
      rows: ({ messages }) => messages,
      least: 10,
      keepsOnEmpty: true,
      onPage({ group }, first) {
        if (!first) return;
        askedAt.current = uptime();
        dispatch({ type: 'HEAR_GROUP', value: group });
      },
    },
    useStore(({ messages }) => messages.list),
    (change) => dispatch({ type: 'CHANGE_CONVERSATIONS', change }),
  );
  // It leaves out the best friend, whose card stands above it.
  const friend = useStore(({ profileUpdate }) => profileUpdate.BFF?.BFF_idUser);
  const renew = useEffectEvent(() => void conversations.renew());
  useEffect(() => renew(), [friend]);
  // Each row says how long ago its message came, and who was there then.
  const isFocused = useIsFocused();
  const comeBack = useEffectEvent(() => {
    const { status, catchUp } = conversations;
    if (status === 'ready' && uptime() - askedAt.current > fiveMinutes) catchUp();
  });
  useEffect(() => {
    if (isFocused) comeBack();
  }, [isFocused]);
  useSignal(newsMissed, () => void conversations.renew());
  useSignal(conversationOutdated, () => void conversations.renew());
  return conversations;
}
