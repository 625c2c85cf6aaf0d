import type { Read } from '../net/shapes';
import { changed, flag, id, number, orNull, record, text, textOrNull } from '../net/shapes';
import { chatStore } from './chatStore';
import type { WrittenHere } from './mergeMessages';
import { fromService } from './mergeMessages';
import { isRead } from './messages';

/** What a message says, as far as another one that answers it shows it. */
export const QuotedMessage = record({
  id,
  id_expediteur: text,
  type: text,
  /** Words, the name of a file, an address, or what is shared: "poll=57". */
  message: text,
  /** The story that it answers; 0 for none. */
  is_story_react: number,
  /** Of a profile that is shared. */
  userSharedInfos: orNull(record({ id, pseudo: text, profile_img: text })),
});
export type QuotedMessage = Read<typeof QuotedMessage>;

const Message = record({
  ...QuotedMessage.entries,
  id_destinataire: text,
  /** What else its kind tells: the words of a share, the picture of a story, whether a call was answered. */
  param: textOrNull,
  msg_read: isRead,
  /** Its age, as it is shown. */
  date: text,
  /** The reaction of the other member. */
  emoji: textOrNull,
  quoted: orNull(QuotedMessage),
  /** Who of the staff wrote it in the service's name. */
  admin_answered: textOrNull,
  /** Written by nobody. */
  isAdmin: flag,
});

export const PrivateMessage = changed(Message, (message): Read<typeof Message> & WrittenHere => ({
  ...message,
  ...fromService,
}));
export type PrivateMessage = Read<typeof PrivateMessage>;

/** What members write to each other, by the name of their conversation. */
export const {
  useMessages,
  messagesOf,
  changeMessages,
  recallMessages,
  keepMessages,
  forgetMessages,
} = chatStore('dataMessagesConversations', Message);

/** One of them, by its id. */
export function changeMessage(
  conversation: string,
  id: string,
  fields: Partial<PrivateMessage>,
): void {
  changeMessages(conversation, (messages) =>
    messages.map((message) => (message.id === id ? { ...message, ...fields } : message)),
  );
}
