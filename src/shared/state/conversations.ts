import { writeTexts } from '../../platform/storage';
import { readJSON } from '../../platform/storedJSON';
import { sharedValues } from '../basics/sharedValue';
import { currentStay } from '../net/session';
import type { Read } from '../net/shapes';
import {
  changed,
  flag,
  id,
  list,
  number,
  numberOr,
  numberOrNull,
  orNull,
  record,
  text,
  textOrNull,
} from '../net/shapes';
import type { WrittenHere } from './mergeMessages';
import { fromService } from './mergeMessages';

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
  msg_read: flag,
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

type Messages = readonly PrivateMessage[];

/** The conversations that have been opened, newest message first. */
const opened = sharedValues<Messages>();
const none: Messages = [];

/** Whoever signs in next finds nothing of them. */
const keyOf = (conversation: string) => `${currentStay()} ${conversation}`;

/** undefined until something is known of it. */
export function useMessages(conversation: string): Messages | undefined {
  return opened.useValue(keyOf(conversation));
}

export function messagesOf(conversation: string): Messages {
  return opened.get(keyOf(conversation)) ?? none;
}

export function changeMessages(
  conversation: string,
  change: (messages: Messages) => Messages,
): void {
  const key = keyOf(conversation);
  opened.set(key, change(opened.get(key) ?? none));
}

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

const store = 'dataMessagesConversations';
const mostConversations = 30;
const mostMessages = 50;

/** As the device keeps them. What hadn't been sent by then may have arrived all the same. */
const KeptMessage = changed(
  record({
    ...Message.entries,
    tempID: numberOrNull,
    file: orNull(record({ uri: id, name: text, type: text })),
    msgStatus: numberOr(1),
    after: number,
  }),
  ({ msgStatus, ...message }): PrivateMessage => ({
    ...message,
    status: msgStatus === 0 ? 'unanswered' : 'sent',
  }),
);
const Kept = list(record({ idUser: id, datas: list(KeptMessage) }));
type Kept = Read<typeof Kept>;

/** Brings back what the device has kept of a conversation, where nothing newer is known. */
export async function recallMessages(idUser: string): Promise<void> {
  const key = keyOf(idUser);
  if (opened.get(key)) return;
  const kept = Kept(await readJSON(store))?.find((entry) => entry.idUser === idUser);
  if (kept && !opened.get(key)) opened.set(key, kept.datas);
}

/** Keeps the newest messages for the next time, which may be without a connection. */
export function keepMessages(idUser: string): void {
  if (!opened.get(keyOf(idUser))) return;
  const newest = messagesOf(idUser).slice(0, mostMessages).filter(outlivesApp);
  const datas = newest.map((message) =>
    message.status === 'sent' ? { ...message, ...fromService } : message,
  );
  changeKept((kept) => {
    const known = kept.some((entry) => entry.idUser === idUser);
    const all = known
      ? kept.map((entry) => (entry.idUser === idUser ? { idUser, datas } : entry))
      : [...kept, { idUser, datas }];
    return all.slice(-mostConversations);
  });
}

/** Nothing is left of a conversation that the member has deleted. */
export function forgetMessages(idUser: string): void {
  opened.set(keyOf(idUser), undefined);
  changeKept((kept) => kept.filter((entry) => entry.idUser !== idUser));
}

/** A browser's files end with the page. */
function outlivesApp({ status, file }: PrivateMessage): boolean {
  return status === 'sent' || !file?.uri.startsWith('blob:');
}

let last = Promise.resolve();

/** One change after the other: two screens may be left at once. */
function changeKept(change: (kept: Kept) => Kept): void {
  const stay = currentStay();
  last = last.then(async () => {
    const kept = change(Kept(await readJSON(store)) ?? []);
    if (stay !== currentStay()) return;
    const entries = kept.map(({ idUser, datas }) => ({
      idUser,
      datas: datas.map(({ status, ...message }) => ({
        ...message,
        messageWaiting: false,
        msgStatus: status === 'sent' ? 1 : 0,
      })),
    }));
    await writeTexts({ [store]: JSON.stringify(entries) });
  });
}
