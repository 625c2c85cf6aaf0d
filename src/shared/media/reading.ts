import { useState } from 'react';
import { signal, useSignal } from '../basics/signal';

/** A member has chosen a file. What is told ends once it has been read, or can't be. */
const fileChosen = signal<Promise<void>>();

/** Picks a file, which is on its way from when `pick` calls back that it was chosen. */
export async function whileReading<Picked>(
  pick: (onChosen: () => void) => Promise<Picked>,
): Promise<Picked> {
  let end = () => {};
  const read = new Promise<void>((resolve) => {
    end = resolve;
  });
  try {
    return await pick(() => fileChosen.send(read));
  } finally {
    end();
  }
}

/**
 * Whether a file that was chosen here is still on its way: an iPhone may have to fetch it first. What is
 * sent meanwhile would leave without it, so the button that sends it is busy until then.
 */
export function useReading(): boolean {
  const [files, setFiles] = useState(0);
  useSignal(fileChosen, (read) => {
    setFiles((now) => now + 1);
    void read.then(() => setFiles((now) => now - 1));
  });
  return files > 0;
}
