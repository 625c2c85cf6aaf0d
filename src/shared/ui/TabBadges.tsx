import { useStore } from '../state/store';
import type { BadgeProps } from './Badge';
import { Badge } from './Badge';

type Place = Pick<BadgeProps, 'style'>;

/** Unread notifications, or "?" while an anonymous question waits for its answer. */
export function NotiTabBarIcon({ style }: Place) {
  const unread = useStore((state) => state.badgeCount.notificationsCount);
  const questions = useStore((state) => state.notifications.questionsReceivedNB);
  return <Badge count={questions > 0 ? '?' : unread} style={style} />;
}

/** How many conversations hold something unread. */
export function MsgTabBarIcon({ style }: Place) {
  const unread = useStore((state) => state.badgeCount.messagesCount.length);
  return <Badge count={unread} style={style} />;
}
