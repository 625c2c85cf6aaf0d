import { use, useRef, useState } from 'react';
import { showChange } from '../basics/freshness';
import type { OpenSheet } from '../open/openSheet';
import { openSheets, SheetContext } from '../open/openSheet';
import { Main } from '../words/common';
import type { ToastLength } from '../ui/Toast';
import { showToast } from '../ui/Toast';
import { textsNow, useTexts } from '../words/texts';
import type { AnyForm, Reply } from '../net/requests';
import { errorOf, isUnsure, postRequest } from '../net/requests';
import type { Sending } from './sending';
import { startSending } from './sending';

export interface Request<Data> extends AnyForm<Data> {
  /** In the place of the form: several requests that count as one. */
  post?: (signal?: AbortSignal, onProgress?: AnyForm['onProgress']) => Promise<Reply<Data>>;
  /** The change that the member sees before the network answers. */
  now?: () => void;
  /** Takes that change back when the service refuses or doesn't answer. */
  undo?: () => void;
  onDone?: (data: Data) => void;
  /** For codes with a meaning of their own; true when nothing more is to be said. */
  onRefused?: (code: number, error: string, body: unknown) => boolean | void;
  /** true when nothing more is to be said. */
  onFailed?: () => boolean | void;
  /** Mere words that the member waits for: `SendingBar` stops them too. */
  stoppable?: boolean;
  /** Fails without a word. */
  silent?: boolean;
  toast?: ToastLength;
  /**
   * Asked from a sheet, or by what its opener handed in. It can't be left while the request runs,
   * unless that takes too long: then the request is given up. What the sheet does afterwards.
   */
  sheet?: 'closesWhenDone' | 'closes' | 'stays';
  /**
   * Another try looks for nothing. So where nobody can tell whether it was done the sheet closes: the
   * member is to look themselves.
   */
  isBlind?: boolean;
}

/**
 * A request of a screen: `[send, running, sending]`. A refusal is told in the service's words, a
 * missing answer in the app's. One at a time, unless the change is shown at once (`now`). Files take
 * a while: `SendingBar` shows how far they have come, and stops them.
 */
export function useRequest<Args extends unknown[], Data = unknown>(
  describe: (...args: Args) => Request<Data>,
): [
  send: (...args: Args) => Promise<Reply<Data> | null>,
  running: boolean,
  sending: Sending | null,
] {
  const [running, setRunning] = useState(0);
  const [sending, setSending] = useState<Sending | null>(null);
  const sent = useRef(0);
  const { errorOccured } = useTexts(Main);
  const own = use(SheetContext);

  async function send(...args: Args): Promise<Reply<Data> | null> {
    const request = describe(...args);
    if (sent.current > 0 && !request.now) return null;
    setRunning((sent.current += 1));
    const isHeavy = Object.values(request.files ?? {}).some(Boolean);
    const attempt = isHeavy || request.stoppable ? startSending() : null;
    if (!isHeavy) attempt?.follow.onProgress(1);
    setSending(attempt);
    return carryOut(
      { ...request, ...attempt?.follow },
      () => errorOccured,
      () => {
        setRunning((sent.current -= 1));
        setSending(null);
      },
      request.sheet && (own ?? openSheets.at(-1)),
    );
  }

  return [send, running > 0, sending];
}

/** The same for a row of a list, which shows no busy mark: a vote, a reaction. */
export function sendRequest<Data>({ now, ...request }: Request<Data>): void {
  const settle = showChange(now);
  // The change is painted before the network gets to work.
  setTimeout(() => void carryOut(request, () => textsNow(Main).errorOccured, settle), 30);
}

async function carryOut<Data>(
  request: Request<Data>,
  failureWords: () => string,
  answered?: () => void,
  sheet?: OpenSheet,
): Promise<Reply<Data>> {
  const { signal } = request;
  const control = new AbortController();
  signal?.addEventListener('abort', () => control.abort());
  const release = sheet?.hold(() => control.abort());
  const settle = showChange(request.now);

  const reply = await (request.post
    ? request.post(control.signal, request.onProgress)
    : postRequest({ ...request, signal: control.signal }));

  settle();
  answered?.();
  release?.();
  if (reply.outcome === 'done') {
    request.onDone?.(reply.data);
    if (reply.isFormer) showToast(textsNow(Main).formerArrived, 'long');
  } else {
    request.undo?.();
    const told =
      reply.outcome === 'refused'
        ? request.onRefused?.(reply.code, reply.error, reply.body)
        : request.onFailed?.();
    if (!told && !request.silent && !signal?.aborted) {
      const words = errorOf(reply) || failureWords();
      showToast(words, request.toast);
    }
  }
  const isDone = reply.outcome === 'done';
  const closes = request.sheet === 'closes' || (request.sheet === 'closesWhenDone' && isDone);
  if (closes || (request.isBlind && isUnsure(reply))) sheet?.leave();
  return reply;
}
