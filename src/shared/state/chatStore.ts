import { forgetFiles, keepFiles, keptFiles } from '../../platform/keptFiles';
import { sharedValues } from '../basics/sharedValue';
import { duringStay, perStay } from '../net/session';
import type { Shape } from '../net/shapes';
import {
  changed,
  id,
  list,
  number,
  numberOr,
  numberOrNull,
  orNull,
  record,
  text,
  twofold,
} from '../net/shapes';
import { reopened } from './drafts';
import { fitting } from './fitting';
import { keptList } from './keptList';
import type { ChatMessage, WrittenHere } from './mergeMessages';
import { fromService, newestID } from './mergeMessages';

/** The chats that have been opened, each by its id, newest message first. */
interface ChatStore<Message> {
  /** undefined until something is known of it. */
  useMessages: (chat: string) => readonly Message[] | undefined;
  messagesOf: (chat: string) => readonly Message[];
  changeMessages: (
    chat: string,
    change: (messages: readonly Message[]) => readonly Message[],
  ) => void;
  /** Brings back what the device has kept of a chat, where nothing newer is known. */
  recallMessages: (chat: string) => Promise<void>;
  /** Keeps the newest messages for the next time, which may be without a connection. */
  keepMessages: (chat: string) => void;
  /** Nothing is left of it. */
  forgetMessages: (chat: string) => void;
}

const mostChats = 30;
const mostMessages = 50;

/** What hadn't been sent when the device kept it may have arrived all the same. */
const Written = changed(
  record({
    tempID: numberOrNull,
    file: orNull(record({ uri: id, name: text, type: text })),
    msgStatus: numberOr(1),
    after: number,
  }),
  ({ msgStatus, ...written }): WrittenHere => ({
    ...written,
    status: msgStatus === 0 ? 'unanswered' : 'sent',
  }),
);

/** `store` names it on the device; `told` is what the service says of a message. */
export function chatStore<Told extends Omit<ChatMessage, keyof WrittenHere>>(
  store: string,
  told: Shape<Told>,
): ChatStore<Told & WrittenHere> {
  type Message = Told & WrittenHere;
  const KeptMessage = changed(twofold(told, Written), ([message, written]): Message => ({
    ...message,
    ...written,
  }));
  const kept = keptList(store, record({ idUser: id, datas: list(KeptMessage) }), (chats) =>
    fitting(
      chats.map(({ idUser, datas }) => ({
        idUser,
        datas: datas.map(({ status, ...message }) => ({
          ...message,
          messageWaiting: false,
          msgStatus: status === 'sent' ? 1 : 0,
        })),
      })),
    ),
  );

  const opened = perStay(sharedValues<readonly Message[]>());
  const none: readonly Message[] = [];
  const shelfOf = (chat: string) => `${store} ${chat}`;
  const messagesOf = (chat: string) => opened.get(chat) ?? none;

  return {
    messagesOf,
    useMessages: opened.useValue,
    changeMessages: (chat, change) => opened.set(chat, change(messagesOf(chat))),

    async recallMessages(chat) {
      if (opened.get(chat)) return;
      const known = (await duringStay(kept.read())).find(({ idUser }) => idUser === chat);
      if (!known) return;
      const files = known.datas.some(needsFile) ? await keptFiles(shelfOf(chat)) : {};
      const datas = known.datas.map(placed).flatMap((message) => {
        if (!needsFile(message)) return message;
        const file = reopened(message.file, files[String(message.tempID)]);
        if (file) return { ...message, file };
        return endsWithPage(message) ? [] : message;
      });
      if (!opened.get(chat)) opened.set(chat, datas);
    },

    keepMessages(chat) {
      if (!opened.get(chat)) return;
      const newest = messagesOf(chat).filter(
        (message, place) => place < mostMessages || isUnsent(message),
      );
      const files = newest
        .filter(needsFile)
        .map(({ tempID, file }) => [String(tempID), file!.uri] as const);
      void keepFiles(shelfOf(chat), Object.fromEntries(files));
      const datas = newest.map((message) =>
        message.status === 'sent' ? { ...message, ...fromService } : message,
      );
      const entry = { idUser: chat, datas };
      void kept.change((chats) => {
        const isKnown = chats.some(({ idUser }) => idUser === chat);
        const all = isKnown
          ? chats.map((each) => (each.idUser === chat ? entry : each))
          : [...chats, entry];
        const oldest = all.length - mostChats;
        return all.filter(({ datas }, place) => place >= oldest || datas.some(isUnsent));
      });
    },

    forgetMessages(chat) {
      opened.set(chat, undefined);
      void forgetFiles(shelfOf(chat));
      void kept.change((chats) => chats.filter(({ idUser }) => idUser !== chat));
    },
  };
}

/** Earlier versions don't say after which message one was written that they couldn't send: it stands above that one. */
function placed<Message extends ChatMessage>(message: Message, at: number, all: Message[]) {
  const isPlaced = message.status === 'sent' || message.after > 0;
  return isPlaced ? message : { ...message, after: newestID(all.slice(at)) };
}

/** It stays until it has arrived or is thrown away, however much has come since. */
const isUnsent = ({ status }: WrittenHere) => status !== 'sent';

/**
 * Its file may be gone at the next visit: a phone clears its own away when it needs room, and an iPhone moves them
 * with each new version of the app.
 */
const needsFile = (message: WrittenHere) => isUnsent(message) && message.file !== null;

/** A browser's own file, which ends with the page. */
const endsWithPage = ({ file }: WrittenHere) => !!file?.uri.startsWith('blob:');
