import type { LocalFile } from '../../platform/files';
import { sendToAll } from '../../shared/ask/appSocket';
import type { Outbox } from '../../shared/chat/outbox';
import { findArrived, post, writtenHere } from '../../shared/chat/outbox';
import { voiceFile } from '../../shared/media/sentFiles';
import type { Reply } from '../../shared/net/requests';
import { session } from '../../shared/net/session';
import type { Read } from '../../shared/net/shapes';
import { changed, id, record, text } from '../../shared/net/shapes';
import { getState } from '../../shared/state/store';
import type { GroupMessage } from '../records';
import { chats, isOwn, takeIn } from '../state';
import { actions, Newer, newerThan, reload } from '../useGroup';

interface Said {
  type: 'text' | 'image' | 'audio';
  message?: string;
  file?: LocalFile;
}

const Taken = record({ finalID: id, mediaSrc: text, audioSrc: text });
type Taken = Read<typeof Taken>;

/** Shows a message at once and sends it. */
export function send(idGroup: string, said: Said): Promise<Reply> {
  const { pseudo, profile_img } = getState().profileUpdate.userInfos;
  const written: GroupMessage = {
    ...writtenHere(said, chats.messagesOf(idGroup)),
    id_user: session.idUserSession,
    pseudo,
    profileImg: profile_img,
    date: '1s',
  };
  takeIn(idGroup, [written]);
  return post(outboxOf(idGroup), written);
}

export function outboxOf(idGroup: string): Outbox<GroupMessage, Taken> {
  return {
    change: (change) => chats.changeMessages(idGroup, change),

    requestOf(message, { follow, after, again }) {
      const { type, message: words, tempID, file } = message;
      const look = {
        ...newerThan(idGroup, after),
        shape: changed(Newer, ({ dataMessages }): Taken | null => {
          const there = findArrived(message, chats.messagesOf(idGroup), dataMessages, isOwn);
          return there ? { finalID: there.id, mediaSrc: there.message, audioSrc: '' } : null;
        }),
      };
      return {
        ...follow,
        path: actions,
        fields: { action: 'sendMessage', type, idGroup, message: words, tempID },
        files: file
          ? {
              audio: type === 'audio' ? voiceFile(file) : undefined,
              media: type === 'image' ? file : undefined,
            }
          : undefined,
        shape: Taken,
        arrival: { look, unsure: again },
      };
    },

    onTaken(message, { finalID, mediaSrc, audioSrc }) {
      const there = {
        ...message,
        id: finalID,
        status: 'sent' as const,
        message: audioSrc || mediaSrc || message.message,
      };
      takeIn(idGroup, [there]);
      tell(idGroup, there);
    },

    explain() {
      // The member may have been taken out of the group: its page tells.
      void reload(idGroup);
      return false;
    },
  };
}

/** Hands it on to those who look at the chat. By the app's own line: the member may have left by now. */
function tell(idGroup: string, message: GroupMessage): void {
  const { id, id_user, pseudo, profileImg, type, message: words, date, tempID } = message;
  const idUser = {
    id,
    id_user,
    pseudo,
    profileImg,
    type,
    message: words,
    date,
    tempID,
    messageWaiting: false,
    audioDuration: 0,
    audioStatus: 0,
    msgStatus: 1,
    hiddenDate: 1,
  };
  sendToAll('GroupMessage', { id: `groupMessage-${idGroup}`, data: { idUser } });
}
