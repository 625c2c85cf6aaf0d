/*
 * Shows a member their notices a page at a time and lets them mark or delete these. Both handlers
 * work on the notices that the world keeps for everyone, so each change is limited to those
 * addressed to the member.
 */
import type { Feature } from '../feature';
import { showNotice } from '../records/social';

const PAGE = 50;

/** What happened around the member; `world.notify` adds to it. */
export const notifications: Feature = {
  members: {
    '/app/social/notifications/notificationShow.php'(call) {
      const { fields, member, world } = call;
      // The app sends the ids it already has, as text; the page is cut from what is left.
      const shown = new Set(fields.list('indexAlreadyLoaded'));
      // The unread count covers all of the member's notices, not just this page.
      const own = world.noticesOf(member);
      return {
        statusCode: 1,
        dataNotifications: own
          .filter(({ id }) => !shown.has(String(id)))
          .slice(0, PAGE)
          .map((notice) => showNotice(notice, call)),
        countUnreadNotifications: own.filter(({ isRead }) => !isRead).length,
      };
    },

    /** markRead and delete for one of them, markReadAll and deleteAll for all. */
    '/app/social/notifications/notificationsActions.php'({ fields, member, world }) {
      const id = fields.number('idNotification');
      const action = fields.text('action');
      const isMeant = (notice: { id: number; to: number }) =>
        notice.to === member.id && (notice.id === id || action.endsWith('All'));
      if (action.startsWith('delete')) {
        // Replaces the whole list, keeping other members' notices.
        world.notices = world.notices.filter((notice) => !isMeant(notice));
      } else {
        for (const notice of world.notices.filter(isMeant)) notice.isRead = true;
      }
    },
  },
};
