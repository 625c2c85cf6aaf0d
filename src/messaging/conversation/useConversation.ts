import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { Form, Reply } from '../../shared/net/requests';
import { postForm } from '../../shared/net/requests';
import { useReturn } from '../../shared/open/useInFront';
import type { PrivateMessage } from '../../shared/state/conversations';
import {
  changeMessages,
  keepMessages,
  messagesOf,
  recallMessages,
  useMessages,
} from '../../shared/state/conversations';
import { mergeMessages, newestID, oldestID } from '../../shared/state/mergeMessages';
import { showToast } from '../../shared/ui/Toast';
import { watchFront } from '../../platform/appState';
import type { About } from './records';
import { Older, Opened, Refreshed } from './records';
import type { Talk } from './talk';
import { fieldsOf } from './talk';

const path = '/app/social/messages/showConversation.php';
/** With fewer on screen there is nothing older. */
const fullPage = 20;
const step = 50;
const triesAgain = 5000;

export interface OpenConversation {
  /** undefined while nothing is known of it. */
  messages: readonly PrivateMessage[] | undefined;
  /** null until the service has told. */
  about: About | null;
  /** It couldn't be opened, and nothing is there to be shown. */
  failed: boolean;
  /** It is being brought up to date after a break. */
  catchingUp: boolean;
  loadingOlder: boolean;
  older: () => void;
  /** Asks for what is new. `quietly`: without a word to the member. */
  refresh: (quietly?: boolean) => void;
  /** The other member is online by now, whatever the service said before. */
  findOnline: () => void;
}

/** The messages of two members: at once those that the device has kept, then as the service has them. */
export function useConversation(
  talk: Talk,
  inFront: boolean,
  onRefused: () => void,
): OpenConversation {
  const messages = useMessages(talk.name);
  const [about, setAbout] = useState<About | null>(null);
  const [failed, setFailed] = useState(false);
  const [catchingUp, setCatchingUp] = useState(false);
  const [loadingOlder, setLoadingOlder] = useState(false);
  const work = useRef({ runs: false, again: false, isOpen: true, offset: 0, atBeginning: false });

  const merge = (incoming: readonly PrivateMessage[], since?: number) =>
    takeIn(talk, incoming, since);

  /** What the reply brings; a refusal closes the screen. */
  function isTaken<Data>(reply: Reply<Data>): reply is Extract<Reply<Data>, { outcome: 'done' }> {
    setFailed(reply.outcome === 'failed');
    if (reply.outcome === 'refused') {
      showToast(reply.error);
      onRefused();
    }
    return reply.outcome === 'done';
  }

  async function load(): Promise<void> {
    const since = newestID(messagesOf(talk.name));
    const fields = { ...fieldsOf(talk), showConversation: 1 };
    const reply = await postForm({ path, fields, shape: Opened });
    if (!work.current.isOpen) return;
    if (!isTaken(reply)) return;
    const { messages: newest, ...told } = reply.data;
    merge(newest, since);
    setAbout(told);
  }

  async function loadNewer(newest: number): Promise<void> {
    const reply = await postForm({ ...newerThan(talk, newest), shape: Refreshed });
    if (!work.current.isOpen || !isTaken(reply)) return;
    const { messages: newer, ...standing } = reply.data;
    merge(newer);
    setAbout((now) => now && { ...now, ...standing });
  }

  /** One at a time: asked again meanwhile, it asks once more afterwards. */
  async function refresh(quietly = false) {
    const { current } = work;
    current.again = current.runs;
    if (current.runs) return;
    current.runs = true;
    if (!quietly) setCatchingUp(true);
    do {
      current.again = false;
      const newest = newestID(messagesOf(talk.name));
      await (about && newest ? loadNewer(newest) : load());
    } while (current.again && current.isOpen);
    current.runs = false;
    if (current.isOpen) setCatchingUp(false);
  }

  async function older() {
    const { current } = work;
    const shown = messagesOf(talk.name);
    if (loadingOlder || current.atBeginning || shown.length < fullPage || !about) return;
    setLoadingOlder(true);
    current.offset += step;
    const fields = {
      ...fieldsOf(talk),
      showConversation: 1,
      limitNbContents: current.offset,
      firstIDShowed: oldestID(shown),
    };
    const reply = await postForm({ path, fields, shape: Older });
    if (!current.isOpen) return;
    setLoadingOlder(false);
    if (reply.outcome !== 'done') return;
    current.atBeginning = reply.data.messages.length === 0;
    merge(reply.data.messages);
  }

  const open = useEffectEvent(() => {
    const known = talk.staffKey ? Promise.resolve() : recallMessages(talk.name);
    void known.then(() => refresh(true));
  });
  const keep = useEffectEvent(() => {
    if (!talk.staffKey) keepMessages(talk.name);
  });
  useEffect(() => {
    const { current } = work;
    current.isOpen = true;
    open();
    const unwatch = watchFront((front) => {
      if (!front) keep();
    });
    return () => {
      current.isOpen = false;
      unwatch();
      keep();
    };
  }, []);

  // Elsewhere the member may have said something here too, as by sharing a content.
  const lookAgain = useEffectEvent(() => void refresh(true));
  useReturn(() => void refresh(true));
  // The line of the service tells staff nothing of what their colleagues answer in its name.
  const looksAgain = failed || talk.staffKey !== null;
  useEffect(() => {
    if (!looksAgain || !inFront) return;
    const timer = setInterval(lookAgain, triesAgain);
    return () => clearInterval(timer);
  }, [looksAgain, inFront]);

  return {
    // Deleted while it is open, it begins anew.
    messages: messages ?? (about ? [] : undefined),
    about,
    failed: failed && !messages,
    catchingUp: catchingUp || (failed && messages !== undefined),
    loadingOlder,
    older: () => void older(),
    refresh: (quietly) => void refresh(quietly),
    // Who keeps it to themselves has no such status.
    findOnline: () =>
      setAbout((now) => now && { ...now, userConnectStatus: now.userConnectStatus && 'En ligne' }),
  };
}

export function takeIn(talk: Talk, incoming: readonly PrivateMessage[], since?: number): void {
  const isOwn = ({ id_expediteur }: PrivateMessage) => id_expediteur === talk.own;
  changeMessages(talk.name, (shown) => mergeMessages(shown, incoming, { isOwn, since }));
}

/** Asks for what has been written after a message. */
export function newerThan(talk: Talk, lastContentID: number): Pick<Form, 'path' | 'fields'> {
  const asked = { showConversation: 1, refresh: 1, lastContentID, newVersionRefresh: 1 };
  return { path, fields: { ...fieldsOf(talk), ...asked } };
}
