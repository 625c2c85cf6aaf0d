import { useEffect, useEffectEvent, useState } from 'react';
import type { Fields, Form } from '../../shared/net/requests';
import { postForm } from '../../shared/net/requests';

interface Polling<Data> extends Form<Data> {
  /** Five seconds unless told otherwise. */
  every?: number;
  /** What it says whenever it begins anew, until that is answered. */
  first?: Fields;
  onLost?: () => void;
}

/**
 * What changes by itself while staff look at it: asked for again and again, one request at a time.
 * A lost answer changes nothing. `of` asks at once when it changes; null: not now.
 */
export function usePolled<Data>(
  { every = 5000, first, onLost, ...form }: Polling<Data>,
  of: string | null,
  onNews?: (data: Data) => void,
): Data | null {
  const [data, setData] = useState<Data | null>(null);
  const ask = useEffectEvent(async (signal: AbortSignal, isFirst: boolean) => {
    const fields = isFirst ? { ...form.fields, ...first } : form.fields;
    const reply = await postForm({ ...form, fields, signal });
    if (signal.aborted) return false;
    if (reply.outcome !== 'done') {
      onLost?.();
      return false;
    }
    setData(reply.data);
    onNews?.(reply.data);
    return true;
  });
  useEffect(() => {
    if (of === null) return undefined;
    const control = new AbortController();
    let next: ReturnType<typeof setTimeout>;
    const loop = async (isFirst: boolean) => {
      const isAnswered = await ask(control.signal, isFirst);
      if (!control.signal.aborted) {
        next = setTimeout(() => void loop(isFirst && !isAnswered), every);
      }
    };
    void loop(true);
    return () => {
      control.abort();
      clearTimeout(next);
    };
  }, [of, every]);
  return data;
}
