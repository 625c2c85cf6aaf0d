import type { RefObject } from 'react';
import type { View } from 'react-native';
import { snapshot } from '../../platform/share';
import { inTurn } from '../../shared/ask/inTurn';
import { sendRequest } from '../../shared/ask/useRequest';
import { postUpload, seenIn } from '../../shared/net/requests';
import { id, list, record, textOrNull } from '../../shared/net/shapes';
import { pushScreen } from '../../shared/open/navigation';
import type { PrivateMessage } from '../../shared/state/conversations';
import { changeMessage } from '../../shared/state/conversations';
import { callPlaced, conversationOutdated } from '../../shared/state/signals';
import { getState } from '../../shared/state/store';
import { playSound } from '../../shared/ui/sounds';
import { showToast } from '../../shared/ui/Toast';
import { textsNow } from '../../shared/words/texts';
import type { Talk } from './talk';
import { fieldsOf } from './talk';
import { MessagesContent } from './texts';
import { newerThan, putBack, takeOut } from './useConversation';

const Since = record({ messages: list(record({ id, emoji: textOrNull })) });

/** Meets a message with an emoji, or takes it back (null). `tell` says so to who wrote it. */
export function react(
  talk: Talk,
  { id, emoji: before }: PrivateMessage,
  emoji: string | null,
  tell: (id: string, emoji: string | null) => void,
): void {
  const show = (shown: string | null) => changeMessage(talk.name, id, { emoji: shown });
  const request = inTurn(`reaction ${id}`, {
    path: '/app/social/messages/MessageSend.php',
    fields: { ...fieldsOf(talk), type: 'react', idContent: id, emoji: emoji ?? 'null' },
    unread: true,
    arrival: seenIn({ ...newerThan(talk, Number(id) - 1), shape: Since }, ({ messages }) =>
      messages.some((message) => message.id === id && message.emoji === emoji),
    ),
    now() {
      show(emoji);
      if (emoji) playSound('react');
    },
    undo: () => show(before),
    onDone: () => tell(id, emoji),
  });
  sendRequest(request);
}

/** Takes one of the member's own messages away from both. */
export function removeForAll(talk: Talk, message: PrivateMessage): void {
  sendRequest({
    path: '/app/social/messages/conversationDelete.php',
    fields: { ...fieldsOf(talk), type: 'message', idContent: message.id },
    unread: true,
    arrival: seenIn({ ...newerThan(talk, Number(message.id) - 1), shape: Since }, ({ messages }) =>
      messages.every(({ id }) => id !== message.id),
    ),
    now: () => takeOut(talk, message.id),
    undo: () => putBack(talk, message),
    onDone() {
      // It may be the one that the list shows.
      conversationOutdated.send(talk.other);
      showToast(textsNow(MessagesContent).deletedAll);
    },
  });
}

/** Opens the report of a message, with a picture of what stands around it. */
export async function report(
  { pseudo }: Talk,
  { id, id_expediteur }: PrivateMessage,
  view: RefObject<View | null>,
): Promise<void> {
  const picture = await snapshot(view);
  pushScreen('ContentReport', {
    title: `${textsNow(MessagesContent).msgOf} ${pseudo}`,
    typeContent: 'msg',
    idContent: id,
    idUser: id_expediteur,
    pseudoUser: pseudo,
    sharedMsg: picture?.uri,
  });
}

/** For a word that the service doesn't like: the team gets to see it. */
export async function reportWord(
  { own, other }: Talk,
  found: { id: string; word: string; words: string },
  view: RefObject<View | null>,
): Promise<void> {
  const picture = await snapshot(view);
  if (!picture) return;
  await postUpload({
    path: '/app/contents/contentReport.php',
    fields: {
      idUserSession: own,
      idUser: other,
      idContent: found.id,
      typeContent: 'msg',
      message: `Signalement auto DETECTION mot suspect "${found.word}" : ${found.words}`,
      autoReportMsg: 1,
    },
    unread: true,
    files: { mediaMsg: { ...picture, name: 'temp.jpg', type: 'jpeg' } },
  });
}

/** Rings the other member, or leads back to the call with them. */
export function call({ other, pseudo }: Talk, picture: string): void {
  const { callReducer, tovreLiveReducer } = getState();
  const texts = textsNow(MessagesContent);
  if (tovreLiveReducer.currentLiveData) return showToast(texts.alreadyInLive);
  if (callReducer.callData?.idElseUser === other) return pushScreen('Call');
  if (callReducer.callData) return showToast(texts.alreadyInCall);
  callPlaced.send({ idElseUser: other, pseudoElseUser: pseudo, profileImgElseUser: picture });
}
