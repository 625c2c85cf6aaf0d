import type { Id } from './ids';
import { sameId } from './ids';
import { defineSlice } from './slice';

interface BadgeCountState {
  notificationsCount: number;
  /** The members whose messages are unread. */
  messagesCount: string[];
}

type UnreadMessages =
  { type: 'add' | 'substract'; userID: Id } | { type: 'set'; usersID: string[] };

const initial = (): BadgeCountState => ({ notificationsCount: 0, messagesCount: [] });

export const badgeCount = defineSlice(
  initial,
  {},
  {
    SET_NOTIFICATIONS: (
      state,
      { value }: { value: number | 'add' | 'substract' },
    ): BadgeCountState => {
      const now = state.notificationsCount;
      // A row that turns unread again raises it not, but lowers it once read: the next new one shows all the same.
      const added = Math.max(now, 0) + 1;
      const next = value === 'add' ? added : value === 'substract' ? now - 1 : value;
      return { ...state, notificationsCount: next };
    },
    SET_MESSAGES: (state, { value }: { value: UnreadMessages }): BadgeCountState => {
      if (value.type === 'set') return { ...state, messagesCount: value.usersID };
      const others = state.messagesCount.filter((id) => !sameId(id, value.userID));
      if (value.type === 'substract') return { ...state, messagesCount: others };
      if (others.length < state.messagesCount.length) return state;
      return { ...state, messagesCount: [...others, String(value.userID)] };
    },
  },
);
