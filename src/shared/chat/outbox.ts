import type { LocalFile } from '../../platform/files';
import type { Sending } from '../ask/sending';
import { afterFailure, findStopped, startSending } from '../ask/sending';
import { randomInt } from '../basics/chance';
import { sharedValues } from '../basics/sharedValue';
import type { AnyForm, Reply } from '../net/requests';
import { postRequest } from '../net/requests';
import { perStay } from '../net/session';
import { openSheet } from '../open/openSheet';
import type { ChatMessage } from '../state/mergeMessages';
import { newestID } from '../state/mergeMessages';
import { showToast } from '../ui/Toast';
import { Main } from '../words/common';
import { textsNow } from '../words/texts';
import { Chat } from './texts';

/** Where the messages of a chat are sent from. */
export interface Outbox<Message extends ChatMessage, Taken> {
  /** The messages of the chat, wherever they are kept. */
  change: (change: (shown: readonly Message[]) => readonly Message[]) => void;
  requestOf: (message: Message, sending: Sending) => AnyForm<Taken>;
  /** The service has it. */
  onTaken: (message: Message, reply: Taken) => void;
  /** For refusals that say more than a sentence; false where the service's own words are enough. */
  explain?: (code: number) => boolean;
}

/** How far files have come on their way, by the `tempID` of their messages. */
export const underWay = perStay(sharedValues<Sending>());

/** What every message written here begins with. */
export function writtenHere(
  { type, message = '', file = null }: { type: string; message?: string; file?: LocalFile | null },
  shown: readonly ChatMessage[],
): ChatMessage {
  const tempID = randomInt(50_000_000);
  return {
    id: String(tempID),
    tempID,
    type,
    message: message.trim(),
    file,
    status: 'waiting',
    after: newestID(shown),
  };
}

export async function post<Message extends ChatMessage, Taken>(
  outbox: Outbox<Message, Taken>,
  message: Message,
): Promise<Reply> {
  const isUnsure = message.status === 'unanswered';
  const sending = startSending(isUnsure ? message.after : null, message.after);
  const name = String(message.tempID);
  if (message.file) underWay.set(name, sending);
  const request = outbox.requestOf(message, sending);
  const reply = await postRequest(request);
  underWay.set(name, undefined);

  const isGivenUp = sending.follow.signal.aborted;
  if (reply.outcome === 'done') {
    outbox.onTaken(message, reply.data);
    if (isGivenUp) showToast(textsNow(Chat).wasSent, 'long');
  } else if (isGivenUp) {
    throwAway(outbox, message);
    void showStopped(outbox, message, request);
  } else {
    const isLost = afterFailure(sending, reply) !== null;
    setStatus(outbox, message, isLost ? 'unanswered' : 'refused');
    if (reply.outcome === 'failed') showToast(textsNow(Main).errorOccured, 'long');
    else if (!outbox.explain?.(reply.code)) showToast(reply.error);
  }
  return reply;
}

/** Its writer sees it too, and can delete it. */
async function showStopped<Message extends ChatMessage, Taken>(
  outbox: Outbox<Message, Taken>,
  message: Message,
  { arrival }: AnyForm<Taken>,
): Promise<void> {
  const found = arrival && (await findStopped(arrival, () => underWay.keys().length > 0));
  if (!found) return;
  outbox.onTaken(message, found);
  showToast(textsNow(Chat).wasSent, 'long');
}

/** For one that wasn't sent: once more, or away with it. */
export function openFailure<Message extends ChatMessage, Taken>(
  outbox: Outbox<Message, Taken>,
  message: Message,
): void {
  openSheet('modalOptionsMsgError', {
    again: () => sendAgain(outbox, message),
    remove: () => throwAway(outbox, message),
  });
}

/** What has arrived all the same isn't sent again. */
function sendAgain<Message extends ChatMessage, Taken>(
  outbox: Outbox<Message, Taken>,
  message: Message,
): void {
  setStatus(outbox, message, 'waiting');
  void post(outbox, message);
}

function throwAway<Message extends ChatMessage>(
  { change }: Pick<Outbox<Message, never>, 'change'>,
  { tempID }: Message,
): void {
  change((shown) => shown.filter((message) => message.tempID !== tempID));
}

/** Unless the service has told of it meanwhile. */
function setStatus<Message extends ChatMessage>(
  { change }: Pick<Outbox<Message, never>, 'change'>,
  { tempID }: Message,
  status: ChatMessage['status'],
): void {
  change((shown) =>
    shown.map((message) =>
      message.tempID === tempID && message.status !== 'sent' ? { ...message, status } : message,
    ),
  );
}

/**
 * What the service has of a message whose answer is missing, if it has arrived: `newer` is all that
 * was written since.
 */
export function findArrived<Message extends ChatMessage>(
  written: Message,
  shown: readonly Message[],
  newer: readonly Message[],
  isOwn: (message: Message) => boolean,
): Message | undefined {
  // The chat may have been brought up to date meanwhile.
  const known = shown.find(({ tempID, status }) => tempID === written.tempID && status === 'sent');
  return (
    known ??
    newer.find(
      (message) =>
        isOwn(message) &&
        message.type === written.type &&
        (written.file !== null || message.message.trim() === written.message) &&
        !shown.some(({ id }) => id === message.id),
    )
  );
}
