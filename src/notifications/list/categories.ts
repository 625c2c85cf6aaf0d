import type { DataNotification } from '../../shared/state/notifications';
import type { Notifications } from '../texts';

interface Category {
  /** A key of the texts, or a word of both languages. */
  title: keyof typeof Notifications.FR | { word: string };
  types: readonly string[];
}

/** In the order in which they stand while none has more unread than another. */
export const categories = {
  commentaires: {
    title: 'comments',
    types: [
      'comment_poll_photos',
      'comment_reply',
      'comment_reply_all',
      'comment_poll',
      'comment_reply_poll_photos',
      'comment_reply_other_poll_photos',
      'opinion_comment',
      'opinion_reply',
      'opinion_reply_other',
      'questionReceivedAnswer',
      'question_received_answer_himself',
      'question_received_answer_participation',
      'question_received_answer',
    ],
  },
  follow: {
    title: { word: 'Follow' },
    types: ['user_follow_request', 'user_follow', 'user_follow_accept'],
  },
  likes: {
    title: { word: 'Likes' },
    types: [
      'poll_comment_like',
      'poll_answer_like',
      'poll_photos_comment_like',
      'poll_photos_answer_like',
      'opinion_comment_like',
      'opinion_answer_like',
    ],
  },
  repost: {
    title: { word: 'Repost' },
    types: ['poll_repost', 'poll_photos_repost', 'user_repost_likeornot'],
  },
  visites: { title: 'visits', types: ['user_visit_profile'] },
  reactions: {
    title: { word: 'Reactions' },
    types: [
      'user_react_likeornot',
      'poll_photos_answer_hidden',
      'poll_photos_answer',
      'poll_answer',
      'poll_answer_hidden',
    ],
  },
  gigs: { title: { word: 'Doro' }, types: ['success'] },
  vov: { title: { word: 'Vov' }, types: ['user_vov'] },
  mentions: {
    title: { word: 'Mentions' },
    types: [
      'comment_poll_identify',
      'answer_poll_identify',
      'poll_identify',
      'comment_poll_photos_identify',
      'answer_poll_photos_identify',
      'poll_photos_identify',
      'opinion_comment_identify',
      'opinion_answer_identify',
      'opinion_identify',
    ],
  },
} satisfies Record<string, Category>;

export type CategoryName = keyof typeof categories;
/** `notifications` holds them all. */
export type Page = CategoryName | 'notifications';

export const isOf = (page: Page, { type }: DataNotification) =>
  page === 'notifications' || (categories[page].types as readonly string[]).includes(type);

/** The categories that hold something, those with most unread first; the one in view stays. */
export function chipsOf(rows: readonly DataNotification[], page: Page) {
  return (Object.keys(categories) as CategoryName[])
    .map((name) => {
      const own = rows.filter((row) => isOf(name, row));
      const unread = own.filter(({ notif_read }) => !notif_read).length;
      return { name, unread, shows: own.length > 0 || name === page };
    })
    .filter(({ shows }) => shows)
    .sort((one, other) => other.unread - one.unread);
}
