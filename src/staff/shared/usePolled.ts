import { useEffect, useEffectEvent, useState } from 'react';
import type { Form } from '../../shared/net/requests';
import { postForm } from '../../shared/net/requests';

const every = 5000;

/**
 * What changes by itself while staff look at it: asked for every five seconds, one request at a time.
 * A lost answer changes nothing. `of` asks at once when it changes; null: not now.
 */
export function usePolled<Data>(
  form: Form<Data>,
  of: string | null,
  onNews?: (data: Data) => void,
): Data | null {
  const [data, setData] = useState<Data | null>(null);
  const ask = useEffectEvent(async (signal: AbortSignal) => {
    const reply = await postForm({ ...form, signal });
    if (signal.aborted || reply.outcome !== 'done') return;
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
  }, [of]);
  return data;
}
