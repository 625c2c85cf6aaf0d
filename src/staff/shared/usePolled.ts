import { useEffect, useEffectEvent, useState } from 'react';
import type { Form } from '../../shared/net/requests';
import { postForm } from '../../shared/net/requests';

interface Polling<Data> extends Form<Data> {
  /** Five seconds unless told otherwise. */
  every?: number;
  onLost?: () => void;
}

/**
 * What changes by itself while staff look at it: asked for again and again, one request at a time.
 * A lost answer changes nothing. `of` asks at once when it changes; null: not now.
 */
export function usePolled<Data>(
  { every = 5000, onLost, ...form }: Polling<Data>,
  of: string | null,
  onNews?: (data: Data) => void,
): Data | null {
  const [data, setData] = useState<Data | null>(null);
  const ask = useEffectEvent(async (signal: AbortSignal) => {
    const reply = await postForm({ ...form, signal });
    if (signal.aborted) return;
    if (reply.outcome !== 'done') {
      onLost?.();
      return;
    }
    setData(reply.data);
    onNews?.(reply.data);
  });
  useEffect(() => {
    if (of === null) return undefined;
    const control = new AbortController();
    let next: ReturnType<typeof setTimeout>;
    const loop = async () => {
      await ask(control.signal);
      if (!control.signal.aborted) next = setTimeout(() => void loop(), every);
    };
    void loop();
    return () => {
      control.abort();
      clearTimeout(next);
    };
  }, [of, every]);
  return data;
}
