import type { Effect } from '../../shared/ask/useParty';
import type { Read } from '../../shared/net/shapes';
import { id, record, text } from '../../shared/net/shapes';

const Line = record({ idUser: id, pseudo: text, profileImg: text, message: text, game: text });

/** What those who play a game together say to each other. */
export interface Chat {
  /** The newest first, each with a key of this device. */
  messages: readonly (Read<typeof Line> & { key: number })[];
  unread: number;
  isOpen: boolean;
}

export const noChat: Chat = { messages: [], unread: 0, isOpen: false };

export type ChatEvent =
  | ({ type: 'gameChat' } & Read<typeof Line>)
  | { type: 'says'; message: string }
  | { type: 'reads'; isOpen: boolean };

/** The event of the service that it hears. */
export const chatEvents = {
  gameChat: (value: unknown): ChatEvent | undefined => {
    const line = Line(value);
    return line && { type: 'gameChat', ...line };
  },
};

interface Party {
  game: string;
  me: { idUser: string; pseudo: string; profileImg: string };
  /** Who is heard besides the member. */
  others: readonly string[];
}

/** The member's own lines show once the service has passed them on. */
export function chatStep(
  chat: Chat,
  event: ChatEvent,
  { game, me, others }: Party,
): [Chat, ...Effect<never>[]] {
  if (event.type === 'reads') return [{ ...chat, unread: 0, isOpen: event.isOpen }];
  if (event.type === 'says') {
    const { message } = event;
    return message.trim() ? [chat, { send: 'gameChat', data: { ...me, message, game } }] : [chat];
  }
  const isOwn = event.idUser === me.idUser;
  if (event.game !== game || !(isOwn || others.includes(event.idUser))) return [chat];
  const messages = [{ ...event, key: chat.messages.length }, ...chat.messages];
  return [{ ...chat, messages, unread: chat.unread + Number(!isOwn && !chat.isOpen) }];
}
