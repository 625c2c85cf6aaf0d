import { useRef, useState } from 'react';
import type { Upload } from '../net/requests';

/** What an upload is told so that it can be followed and given up. */
export type Follow = Required<Pick<Upload, 'onProgress' | 'signal'>>;

export interface Sending {
  /** From 0 to 1; null while nothing is sent. */
  share: number | null;
  /** Follows an upload; null when the member has given it up. */
  run: <Result>(send: (follow: Follow) => Promise<Result>) => Promise<Result | null>;
  giveUp: () => void;
}

/** An upload of a screen, which a member sees advance and may stop: `SendingBar` shows it. */
export function useSending(): Sending {
  const [share, setShare] = useState<number | null>(null);
  const control = useRef<AbortController | null>(null);

  return {
    share,
    async run(send) {
      const mine = new AbortController();
      control.current = mine;
      setShare(0);
      const onProgress = (sent: number) => setShare(Math.round(sent * 100) / 100);
      const result = await send({ onProgress, signal: mine.signal });
      setShare(null);
      return mine.signal.aborted ? null : result;
    },
    giveUp: () => control.current?.abort(),
  };
}
