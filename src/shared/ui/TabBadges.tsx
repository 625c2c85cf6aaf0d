import type { StoreState } from '../state/store';
import { useStore } from '../state/store';
import { Waiting } from '../words/common';
import { counted } from '../words/counts';
import { useLanguage, useTexts } from '../words/texts';
import type { BadgeProps } from './Badge';
import { Badge } from './Badge';

type Place = Pick<BadgeProps, 'style'>;

/** Unread notifications, or "?" while an anonymous question waits for its answer. */
const newsOf = ({ badgeCount, notifications }: StoreState) =>
  notifications.questionsReceivedNB > 0 ? '?' : badgeCount.notificationsCount;

/** How many conversations hold something unread. */
const unreadOf = ({ badgeCount }: StoreState) => badgeCount.messagesCount.length;

export function NotiTabBarIcon({ style }: Place) {
  return <Badge count={useStore(newsOf)} style={style} />;
}

export function MsgTabBarIcon({ style }: Place) {
  return <Badge count={useStore(unreadOf)} style={style} />;
}

/** What the badge shows, in words; null without one. */
export function useNotiWords(): string | null {
  const { notifications, question } = useTexts(Waiting);
  const language = useLanguage();
  const news = useStore(newsOf);
  if (news === '?') return question;
  return news > 0 ? counted(news, notifications, language) : null;
}

export function useMsgWords(): string | null {
  const { messages } = useTexts(Waiting);
  const language = useLanguage();
  const unread = useStore(unreadOf);
  return unread > 0 ? counted(unread, messages, language) : null;
}

/** The label of a button that bears the badge. */
export function useNotiLabel(label: string): string {
  const words = useNotiWords();
  return words ? `${label}, ${words}` : label;
}
