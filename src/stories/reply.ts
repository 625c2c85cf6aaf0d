import type { Form } from '../shared/net/requests';
import { isMe } from '../shared/net/session';
import { changed, id, list, number, record, text } from '../shared/net/shapes';

const Written = record({
  messages: list(record({ id_expediteur: id, message: text, is_story_react: number })),
});

/** The latest that two members have written, of which asking for older messages marks none as read. */
const latest = { firstIDShowed: 2 ** 31 - 1 };

/** A message to the author of a story, which shows what it answers. */
export function replyTo(idStory: string, author: string, message: string): Form {
  return {
    path: '/app/social/messages/MessageSend.php',
    fields: {
      idElseUser: author,
      message,
      type: 'text',
      tempID: 0,
      quotedMessage: 'null',
      storyID: idStory,
    },
    arrival: {
      look: {
        path: '/app/social/messages/showConversation.php',
        fields: { idElseUser: author, ...latest },
        shape: changed(
          Written,
          ({ messages }) =>
            messages.find(
              (written) =>
                isMe(written.id_expediteur) &&
                String(written.is_story_react) === idStory &&
                written.message === message.trim(),
            ) ?? null,
        ),
      },
    },
  };
}
