import { writeTexts } from '../../platform/storage';
import { readJSON } from '../../platform/storedJSON';
import { sharedValues } from '../basics/sharedValue';
import { currentStay, duringStay, perStay } from '../net/session';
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
import { fitting } from './fitting';
import type { ChatMessage, WrittenHere } from './mergeMessages';
import { fromService } from './mergeMessages';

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
  const Kept = list(record({ idUser: id, datas: list(KeptMessage) }));
  type Kept = { idUser: string; datas: Message[] }[];

  const opened = perStay(sharedValues<readonly Message[]>());
  const none: readonly Message[] = [];
  const messagesOf = (chat: string) => opened.get(chat) ?? none;
  const readKept = async () => (Kept(await readJSON(store)) ?? []) as Kept;

  let last = Promise.resolve();

  /** One change after the other: two screens may be left at once. */
  function changeKept(change: (kept: Kept) => Kept): void {
    const stay = currentStay();
    last = last.then(async () => {
      const kept = change(await readKept());
      if (stay !== currentStay()) return;
      const entries = kept.map(({ idUser, datas }) => ({
        idUser,
        datas: datas.map(({ status, ...message }) => ({
          ...message,
          messageWaiting: false,
          msgStatus: status === 'sent' ? 1 : 0,
        })),
      }));
      await writeTexts({ [store]: fitting(entries) });
    });
  }

  return {
    messagesOf,
    useMessages: opened.useValue,
    changeMessages: (chat, change) => opened.set(chat, change(messagesOf(chat))),

    async recallMessages(chat) {
      if (opened.get(chat)) return;
      const kept = (await duringStay(readKept())).find(({ idUser }) => idUser === chat);
      if (kept && !opened.get(chat)) opened.set(chat, kept.datas);
    },

    keepMessages(chat) {
      if (!opened.get(chat)) return;
      const newest = messagesOf(chat).slice(0, mostMessages).filter(outlivesApp);
      const datas = newest.map((message) =>
        message.status === 'sent' ? { ...message, ...fromService } : message,
      );
      const entry = { idUser: chat, datas };
      changeKept((kept) => {
        const isKnown = kept.some(({ idUser }) => idUser === chat);
        const all = isKnown
          ? kept.map((each) => (each.idUser === chat ? entry : each))
          : [...kept, entry];
        return all.slice(-mostChats);
      });
    },

    forgetMessages(chat) {
      opened.set(chat, undefined);
      changeKept((kept) => kept.filter(({ idUser }) => idUser !== chat));
    },
  };
}

/** A browser's files end with the page. */
function outlivesApp({ status, file }: WrittenHere): boolean {
  return status === 'sent' || !file?.uri.startsWith('blob:');
}
