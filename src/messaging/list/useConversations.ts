import { useEffect, useEffectEvent } from 'react';
import { useSignal } from '../../shared/basics/signal';
import type { PagedRows } from '../../shared/lists/usePagedList';
import { usePages } from '../../shared/lists/usePagedList';
import { conversationsPage } from '../../shared/state/conversationPages';
import type { DataConversation } from '../../shared/state/messages';
import { conversationOutdated, newsMissed } from '../../shared/state/signals';
import { dispatch, useStore } from '../../shared/state/store';

/** The member's conversations, which the store holds: asked for anew when the app, or its line, is back,
 * and when they say more than it has heard. */
export function useConversations(): PagedRows<DataConversation> {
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
        if (first) dispatch({ type: 'HEAR_GROUP', value: group });
      },
    },
    useStore(({ messages }) => messages.list),
    (change) => dispatch({ type: 'CHANGE_CONVERSATIONS', change }),
  );
  // It leaves out the best friend, whose card stands above it.
  const friend = useStore(({ profileUpdate }) => profileUpdate.BFF?.BFF_idUser);
  const renew = useEffectEvent(() => void conversations.renew());
  useEffect(() => renew(), [friend]);
  useSignal(newsMissed, () => void conversations.renew());
  useSignal(conversationOutdated, () => void conversations.renew());
  return conversations;
}
