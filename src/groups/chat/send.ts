import { sendToAll } from '../../shared/ask/appSocket';
import type { Outbox, Said } from '../../shared/chat/outbox';
import { outboxOf } from '../../shared/chat/outbox';
import { systemVoice } from '../../shared/media/sentFiles';
import type { Reply } from '../../shared/net/requests';
import { session } from '../../shared/net/session';
import { changed, id, record, text } from '../../shared/net/shapes';
import { getState } from '../../shared/state/store';
import type { GroupMessage } from '../records';
import { chats, isOwn } from '../state';
import { actions, newerThan, reload } from '../useGroup';

const Taken = changed(
  record({ finalID: id, mediaSrc: text, audioSrc: text }),
  ({ finalID, mediaSrc, audioSrc }) => ({ id: finalID, message: audioSrc || mediaSrc }),
);

/** Shows a message at once and sends it. */
export function send(idGroup: string, said: Said): Promise<Reply> {
  const { pseudo, profile_img: profileImg } = getState().profileUpdate.userInfos;
  const id_user = session.idUserSession;
  return outboxTo(idGroup).write(said, {
    id_user,
    pseudo,
    profileImg,
    date: '1s',
    showDate: false,
  });
}

export function outboxTo(idGroup: string): Outbox<GroupMessage> {
  return outboxOf<GroupMessage>({
    shown: () => chats.messagesOf(idGroup),
    change: (change) => chats.changeMessages(idGroup, change),
    isOwn,
    form: ({ type, message, tempID, file }) => ({
      path: actions,
      fields: { action: 'sendMessage', type, idGroup, message, tempID },
      files: file
        ? {
            audio: type === 'audio' ? systemVoice(file, 'audio/') : undefined,
            media: type === 'image' ? file : undefined,
          }
        : undefined,
      shape: Taken,
    }),
    newerThan: (after) => newerThan(idGroup, after),
    onTaken: (message) => tell(idGroup, message),
    keep: () => chats.keepMessages(idGroup),
    explain() {
      // The member may have been taken out of the group: its page tells.
      void reload(idGroup);
      return false;
    },
  });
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
