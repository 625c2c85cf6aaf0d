import type { Call, Feature } from '../feature';
import { conversation, ownGroup, showNotice } from '../records/social';
import type { Message } from '../world/types';

const CONVERSATIONS = 20;
const NOTICES = 50;

/** The lists of conversations and notifications. */
export const inbox: Feature = {
  members: {
    '/app/social/messages/MessagesShow.php?getMessages'(call) {
      const shown = new Set(call.fields.list('indexAlreadyLoaded'));
      const messages = lastMessages(call)
        .map((message) => conversation(message, call))
        .filter(({ id_conversations }) => !shown.has(String(id_conversations)))
        .slice(0, CONVERSATIONS);
      return { statusCode: 1, messages, group: ownGroup(call) };
    },

    '/app/social/notifications/notificationShow.php'(call) {
      const { fields, member, world } = call;
      const shown = new Set(fields.list('indexAlreadyLoaded'));
      const own = world.notices.filter(({ to }) => to === member.id);
      return {
        statusCode: 1,
        dataNotifications: own
          .filter(({ id }) => !shown.has(String(id)))
          .slice(0, NOTICES)
          .map((notice) => showNotice(notice, call)),
        countUnreadNotifications: own.filter(({ isRead }) => !isRead).length,
      };
    },

    '/app/social/notifications/notificationsActions.php'({ fields, member, world }) {
      const id = fields.number('idNotification');
      const isMeant = (notice: { id: number; to: number }) =>
        notice.to === member.id && (notice.id === id || fields.text('action').endsWith('All'));
      if (fields.text('action').startsWith('delete')) {
        world.notices = world.notices.filter((notice) => !isMeant(notice));
      } else {
        for (const notice of world.notices.filter(isMeant)) notice.isRead = true;
      }
    },
  },
};

/** The latest of each conversation, newest first. */
function lastMessages({ member, world }: Call): Message[] {
  const last = new Map<number, Message>();
  for (const message of world.messages) {
    if (message.from !== member.id && message.to !== member.id) continue;
    const other = message.from === member.id ? message.to : message.from;
    if (message.date >= (last.get(other)?.date ?? 0)) last.set(other, message);
  }
  return [...last.values()].sort((one, two) => two.date - one.date);
}
