import type { LocalFile } from '../../platform/files';
import { randomInt } from '../../shared/basics/chance';
import { sharedValues } from '../../shared/basics/sharedValue';
import type { Sending } from '../../shared/ask/sending';
import { afterFailure, startSending } from '../../shared/ask/sending';
import { voiceFile } from '../../shared/media/sentFiles';
import type { AnyForm, Reply } from '../../shared/net/requests';
import { postRequest } from '../../shared/net/requests';
import type { Read } from '../../shared/net/shapes';
import { changed, id, orNull, record, text, textOrNull } from '../../shared/net/shapes';
import { openSheet } from '../../shared/open/openSheet';
import type { PrivateMessage, QuotedMessage } from '../../shared/state/conversations';
import { changeMessages, messagesOf } from '../../shared/state/conversations';
import { hasGrade } from '../../shared/state/grades';
import { newestID } from '../../shared/state/mergeMessages';
import { DataConversation } from '../../shared/state/messages';
import { dispatch, getState } from '../../shared/state/store';
import { showToast } from '../../shared/ui/Toast';
import { Main } from '../../shared/words/common';
import { textsNow } from '../../shared/words/texts';
import { settings } from '../../platform/settings';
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

/** How far files have come on their way, by the `tempID` of their messages. */
export const underWay = sharedValues<Sending>();

/** Shows a message at once and sends it. */
export function send(
  talk: Talk,
  { type, message = '', file = null, quoted = null }: Said,
  onward: Onward,
): Promise<Reply> {
  const tempID = randomInt(50_000_000);
  const written: PrivateMessage = {
    id: String(tempID),
    tempID,
    type,
    message: message.trim(),
    file,
    quoted,
    status: 'waiting',
    after: newestID(messagesOf(talk.name)),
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
  return post(talk, written, onward);
}

/** Tries once more; what has arrived all the same isn't sent again. */
export function sendAgain(talk: Talk, message: PrivateMessage, onward: Onward): void {
  change(talk, message, { status: 'waiting' });
  void post(talk, message, onward);
}

/** For what hasn't been sent: the service knows nothing of it. */
export function throwAway(talk: Talk, { tempID }: PrivateMessage): void {
  changeMessages(talk.name, (shown) => shown.filter((message) => message.tempID !== tempID));
}

/** Unless the service has told of it meanwhile. */
function change(
  { name }: Talk,
  { tempID }: PrivateMessage,
  fields: Pick<PrivateMessage, 'status'>,
): void {
  changeMessages(name, (shown) =>
    shown.map((message) =>
      message.tempID === tempID && message.status !== 'sent' ? { ...message, ...fields } : message,
    ),
  );
}

async function post(talk: Talk, message: PrivateMessage, onward: Onward): Promise<Reply> {
  const isUnsure = message.status === 'unanswered';
  const sending = startSending(isUnsure ? message.after : null, message.after);
  const name = String(message.tempID);
  if (message.file) underWay.set(name, sending);
  const reply = await postRequest(requestOf(talk, message, sending));
  underWay.set(name, undefined);

  const isGivenUp = sending.follow.signal.aborted;
  if (reply.outcome === 'done') taken(talk, message, reply.data, onward);
  else if (isGivenUp) throwAway(talk, message);
  else {
    const isLost = afterFailure(sending, reply) !== null;
    change(talk, message, { status: isLost ? 'unanswered' : 'refused' });
    if (reply.outcome === 'failed') showToast(textsNow(Main).errorOccured, 'long');
    else if (!explain(talk, onward.picture, reply.code)) showToast(reply.error);
  }
  return reply;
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
  const shown = messagesOf(name);
  // The conversation may have been brought up to date meanwhile.
  const known = shown.find(({ tempID, status }) => tempID === written.tempID && status === 'sent');
  const there =
    known ??
    messages.find(
      (message) =>
        message.id_expediteur === own &&
        message.type === written.type &&
        (written.file !== null || message.message.trim() === written.message) &&
        !shown.some(({ id }) => id === message.id),
    );
  if (!there) return null;
  const row = getState().messages.messages.find(({ idElseUser }) => idElseUser === other);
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
  if (isSupiciousDetected) onward.onSuspicious(finalID, isSupiciousDetected, message.message);

  const isBestFriend = getState().profileUpdate.BFF?.BFF_idUser === talk.other;
  if (homeMessage && !isBestFriend && !talk.staffKey) {
    dispatch({ type: 'SEND_MESSAGE_CONVERSATION', value: homeMessage });
  }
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
function explain({ pseudo }: Talk, picture: string, code: number): boolean {
  if (code === 300 || code === 120 || code === 801)
    openSheet('modalMsgBlockedRestricted', { pseudo, picture });
  else if (code === 984) openSheet('modalMsgBlockedSpam', { picture });
  else if (code === 721) openSheet('modalMsgBlockedWhatsapp');
  else return false;
  return true;
}
