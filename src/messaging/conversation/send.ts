import type { LocalFile } from '../../platform/files';
import type { Sending } from '../../shared/ask/sending';
import type { Outbox } from '../../shared/chat/outbox';
import { findArrived, post, writtenHere } from '../../shared/chat/outbox';
import { voiceFile } from '../../shared/media/sentFiles';
import type { AnyForm, Reply } from '../../shared/net/requests';
import type { Read } from '../../shared/net/shapes';
import { changed, id, orNull, record, text, textOrNull } from '../../shared/net/shapes';
import { openSheet } from '../../shared/open/openSheet';
import { findBlocked } from '../../shared/people/blocking';
import type { PrivateMessage, QuotedMessage } from '../../shared/state/conversations';
import { changeMessages, messagesOf } from '../../shared/state/conversations';
import { hasGrade } from '../../shared/state/grades';
import { newestID } from '../../shared/state/mergeMessages';
import { DataConversation } from '../../shared/state/messages';
import { getState } from '../../shared/state/store';
import { textsNow } from '../../shared/words/texts';
import { settings } from '../../platform/settings';
import { moveUp } from '../moveUp';
import { Refreshed } from './records';
import { MessagesContent } from './texts';
import type { Talk } from './talk';
import { fieldsOf } from './talk';
import { newerThan, takeIn } from './useConversation';

const path = '/app/social/messages/MessageSend.php';

/** What a member sends: words, an address, or a file. */
export interface Said {
  type: 'text' | 'gif' | 'audio' | 'image' | 'video' | 'live_photo';
  message?: string;
  file?: LocalFile | null;
  quoted?: QuotedMessage | null;
}

const Taken = record({
  finalID: id,
  conversationID: id,
  homeMessage: orNull(DataConversation),
  /** A word that the team wants to know about. */
  isSupiciousDetected: changed(textOrNull, (word) => (word === '0' ? null : word)),
  audioSrc: text,
  mediaSrc: text,
});
type Taken = Read<typeof Taken>;

export interface Onward {
  /** Of the other member. */
  picture: string;
  /** Hands a message on to the other member, as it stands in their lists. */
  tellMessage: (dataMessage: object) => void;
  onSuspicious: (idMessage: string, word: string, words: string) => void;
}

/** Shows a message at once and sends it. */
export function send(talk: Talk, said: Said, onward: Onward): Promise<Reply> {
  const written: PrivateMessage = {
    ...writtenHere(said, messagesOf(talk.name)),
    quoted: said.quoted ?? null,
    id_expediteur: talk.own,
    id_destinataire: talk.other,
    date: '1s',
    param: null,
    msg_read: false,
    emoji: null,
    is_story_react: 0,
    userSharedInfos: null,
    admin_answered: null,
    isAdmin: false,
  };
  takeIn(talk, [written]);
  return post(outboxOf(talk, onward), written);
}

export function outboxOf(talk: Talk, onward: Onward): Outbox<PrivateMessage, Taken> {
  return {
    change: (change) => changeMessages(talk.name, change),
    requestOf: (message, sending) => requestOf(talk, message, sending),
    onTaken: (message, reply) => taken(talk, message, reply, onward),
    explain: (code) => explain(talk, onward.picture, code),
  };
}

function requestOf(
  talk: Talk,
  message: PrivateMessage,
  { follow, after, again }: Sending,
): AnyForm<Taken> {
  const { type, message: words, tempID, quoted, file } = message;
  const { adminTOKEN, ...who } = fieldsOf(talk);
  const look = {
    ...newerThan(talk, after),
    shape: changed(Refreshed, ({ messages }) => arrived(talk, message, messages)),
  };
  const common = { ...follow, path, shape: Taken, arrival: { look, unsure: again } };
  if (!file) {
    const adminAnswered = getState().profileUpdate.userInfos.pseudo;
    const quotedMessage = quoted?.id ?? 'null';
    const fields = {
      ...who,
      message: words,
      type,
      tempID,
      quotedMessage,
      adminTOKEN,
      adminAnswered,
      // Unless a colleague has answered since.
      ...(talk.staffKey && { lastContentID: newestID(messagesOf(talk.name)) }),
    };
    return { ...common, fields };
  }
  return {
    ...common,
    fields: { ...who, type, message: '', tempID, ...(talk.staffKey && { adminTOKEN }) },
    files: {
      audio: type === 'audio' ? voiceFile(file) : undefined,
      media: type === 'image' || type === 'video' ? file : undefined,
      dataPhotoLive: type === 'live_photo' ? { ...file, name: 'tempIMG' } : undefined,
    },
  };
}

/** What the lost answer would have told of a message, if it has arrived. */
function arrived(
  { name, own, other }: Talk,
  written: PrivateMessage,
  messages: readonly PrivateMessage[],
): Taken | null {
  const isOwn = ({ id_expediteur }: PrivateMessage) => id_expediteur === own;
  const there = findArrived(written, messagesOf(name), messages, isOwn);
  if (!there) return null;
  const row = getState().messages.list.rows.find(({ idElseUser }) => idElseUser === other);
  return {
    finalID: there.id,
    conversationID: row?.id_conversations ?? '',
    homeMessage: null,
    isSupiciousDetected: null,
    audioSrc: '',
    mediaSrc: there.message,
  };
}

function taken(talk: Talk, message: PrivateMessage, reply: Taken, onward: Onward): void {
  const { finalID, homeMessage, audioSrc, mediaSrc, isSupiciousDetected } = reply;
  const there = {
    ...message,
    id: finalID,
    status: 'sent' as const,
    message: audioSrc || mediaSrc || message.message,
    param: message.type === 'live_photo' ? textsNow(MessagesContent).expire : null,
  };
  takeIn(talk, [there]);
  if (reply.conversationID) onward.tellMessage(asRow(talk, there, reply.conversationID));
  const isTeam = talk.staffKey !== null || settings.superAdminUsers.includes(talk.own);
  if (isSupiciousDetected && !isTeam)
    onward.onSuspicious(finalID, isSupiciousDetected, message.message);
  if (homeMessage && !talk.staffKey) moveUp(homeMessage);
}

/** The message as the other member's app takes it: for the conversation, and as a row of their list. */
function asRow(talk: Talk, message: PrivateMessage, idConversation: string): object {
  const state = getState();
  const { nom, pseudo, profile_img } = state.profileUpdate.userInfos;
  const isUnseen =
    talk.staffKey !== null || hasGrade(state) || settings.superAdminUsers.includes(talk.own);
  const { id, id_expediteur, id_destinataire, type, message: words, param, quoted } = message;
  return {
    id,
    id_expediteur,
    id_destinataire,
    type,
    message: words,
    param,
    quoted,
    msg_read: null,
    date: '1s',
    date_send: '1s',
    msgStatus: 1,
    audioStatus: 0,
    is_story_react: 0,
    ...(talk.staffKey
      ? { nom: 'Rozider', pseudoUser: 'Rozider', profile_img: settings.serviceAccountAvatar }
      : { nom, pseudoUser: pseudo, profile_img }),
    idElseUser: talk.own,
    typeMain: 'message',
    unreadMsg: 0,
    pinned: '0',
    notificationsStatus: true,
    messageShowed: type === 'live_photo' ? 'Live photo' : words,
    index: `message-${idConversation}`,
    id_conversations: idConversation,
    userStatus: 'En ligne',
    userStatusShow: isUnseen ? 0 : 1,
  };
}

/** Some refusals say more than a sentence; false where the service's own words are enough. */
function explain({ other, pseudo, staffKey }: Talk, picture: string, code: number): boolean {
  if (!staffKey) void findBlocked(other);
  if (code === 300 || code === 120 || code === 801)
    openSheet('modalMsgBlockedRestricted', { pseudo, picture });
  else if (code === 984) openSheet('modalMsgBlockedSpam', { picture });
  else if (code === 721) openSheet('modalMsgBlockedWhatsapp');
  else return false;
  return true;
}
