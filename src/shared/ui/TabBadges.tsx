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

/** The label of what bears the badge, with what it shows. */
export function useNotiLabel(label: string): string {
  const { notifications, question } = useTexts(Waiting);
  const language = useLanguage();
  const news = useStore(newsOf);
  if (news === '?') return `${label}, ${question}`;
  return news > 0 ? `${label}, ${counted(news, notifications, language)}` : label;
}

export function useMsgLabel(label: string): string {
  const { messages } = useTexts(Waiting);
  const language = useLanguage();
  const unread = useStore(unreadOf);
  return unread > 0 ? `${label}, ${counted(unread, messages, language)}` : label;
}
