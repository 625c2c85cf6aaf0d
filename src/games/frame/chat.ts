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
export function chatStep<State extends { chat: Chat }>(
  state: State,
  event: ChatEvent,
  { game, me: { idUser, pseudo, profileImg }, others }: Party,
): [State, ...Effect<never>[]] {
  const { chat } = state;
  if (event.type === 'reads') {
    return [{ ...state, chat: { ...chat, unread: 0, isOpen: event.isOpen } }];
  }
  if (event.type === 'says') {
    const data = { idUser, pseudo, profileImg, message: event.message, game };
    return event.message.trim() ? [state, { send: 'gameChat', data }] : [state];
  }
  const isOwn = event.idUser === idUser;
  if (event.game !== game || !(isOwn || others.includes(event.idUser))) return [state];
  const messages = [{ ...event, key: chat.messages.length }, ...chat.messages];
  const unread = chat.unread + Number(!isOwn && !chat.isOpen);
  return [{ ...state, chat: { ...chat, messages, unread } }];
}
