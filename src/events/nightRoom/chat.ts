import type { LocalFile } from '../../platform/files';
import { sendToAll } from '../../shared/ask/appSocket';
import type { Outbox } from '../../shared/chat/outbox';
import { findArrived, post, writtenHere } from '../../shared/chat/outbox';
import { voiceFile } from '../../shared/media/sentFiles';
import type { Reply } from '../../shared/net/requests';
import type { Read } from '../../shared/net/shapes';
import { changed, id, record, text } from '../../shared/net/shapes';
import { useTogether } from '../../shared/state/apart';
import { chatStore } from '../../shared/state/chatStore';
import { mergeMessages } from '../../shared/state/mergeMessages';
import { getState } from '../../shared/state/store';
import type { Line, NightMessage, Self, Side } from './records';
import { path, RoomPage, ToldLine } from './records';
import { recordOf, say } from './room';

/** What is written in the room; the device doesn't keep it beyond the evening. */
const chats = chatStore('dataMessagesZuzozOdov', ToldLine);
const room = 'room';

const none: NightMessage[] = [];
export const useMessages = () => useTogether(chats.useMessages(room) ?? none);
export const shownMessages = () => chats.messagesOf(room);

interface Said {
  type: 'text' | 'image' | 'audio';
  message?: string;
  file?: LocalFile;
}

const Taken = record({ IDCreatedContent: id, URIMEDIA: text, audioSrc: text });
type Taken = Read<typeof Taken>;

/** The member as the room may know them: who hides shows no picture, and no id of their account. */
export function sideOf({ id, pseudo, isHidden }: Self): Side {
  const { profile_img } = getState().profileUpdate.userInfos;
  return { id_user: id, pseudo, profileImg: isHidden ? '' : profile_img, anonymous: isHidden };
}

const isOwnOf =
  (me: Self) =>
  ({ id_user }: Pick<NightMessage, 'id_user'>): boolean =>
    id_user === me.id;

/** `since`: see `mergeMessages`. */
export function takeIn(me: Self, incoming: readonly NightMessage[], since?: number): void {
  const rules = { isOwn: isOwnOf(me), since };
  chats.changeMessages(room, (shown) => mergeMessages(shown, incoming, rules));
}

/** Shows a message at once and sends it; `onClosed`: the room is closed. */
export function send(me: Self, said: Said, onClosed: () => void): Promise<Reply> {
  const written = { ...writtenHere(said, shownMessages()), ...sideOf(me), date: '1s' };
  takeIn(me, [written]);
  return post(outboxOf(me, onClosed), written);
}

export function outboxOf(me: Self, onClosed: () => void): Outbox<NightMessage, Taken> {
  return {
    change: (change) => chats.changeMessages(room, change),

    requestOf(message, { follow, after, again }) {
      const { type: typeMessage, message: words, tempID, file } = message;
      const look = {
        path: path.show,
        fields: { refresh: 1, lastContentID: after },
        shape: changed(RoomPage, ({ dataMessages }): Taken | null => {
          const there = findArrived(message, shownMessages(), dataMessages, isOwnOf(me));
          return there
            ? { IDCreatedContent: there.id, URIMEDIA: there.message, audioSrc: '' }
            : null;
        }),
      };
      return {
        ...follow,
        path: path.actions,
        fields: { action: 'send', typeMessage, message: file ? 'none' : words, tempID },
        files: file
          ? {
              audio: typeMessage === 'audio' ? voiceFile(file) : undefined,
              // Its own name may tell whose it is.
              media: typeMessage === 'image' ? { ...file, name: 'photo.jpg' } : undefined,
            }
          : undefined,
        shape: Taken,
        arrival: { look, unsure: again },
      };
    },

    onTaken(message, { IDCreatedContent, URIMEDIA, audioSrc }) {
      const there = {
        ...message,
        id: IDCreatedContent,
        status: 'sent' as const,
        message: audioSrc || URIMEDIA || message.message,
      };
      takeIn(me, [there]);
      tellRoom({ ...there, result: null });
    },

    explain(code) {
      if (code === 251) onClosed();
      return false;
    },
  };
}

/** By the app's own line: the member may have left the room by now. */
export function tellRoom(line: Line): void {
  const { send: event, bare } = say('zuzozodov_messageReceived', { idUser: recordOf(line) });
  sendToAll(event, bare);
}
