import type { LocalFile } from './files.types';
import { deleteFile } from './files';

export interface Clip extends LocalFile {
  milliseconds: number;
}

export interface RecordingProgress {
  milliseconds: number;
  /** How loud it is now, from 0 to 1. */
  level: number;
}

/**
 * `asked`: the member has just allowed the microphone; the finger has left the button for that,
 * so recording waits for the next time. `released`: stopped before the microphone was ready.
 */
export type RecordingStart = 'recording' | 'asked' | 'refused' | 'failed' | 'released';

export interface Recording {
  started: Promise<RecordingStart>;
  /** Ends it; null when nothing was recorded. The file is the caller's to delete. */
  stop(): Promise<Clip | null>;
  /** Ends it and throws it away. */
  cancel(): Promise<void>;
}

/** A platform's microphone: listens until `end`, or tells why it doesn't. */
export type Microphone = (
  onProgress: (progress: RecordingProgress) => void,
) => Promise<{ end: () => Promise<Clip | null> } | 'asked' | 'refused' | 'failed'>;

let open = 0;
/** A microphone records, or is about to: whatever the phone says now would be heard in it. */
export const isRecording = () => open > 0;

/** A microphone takes a moment to open: whoever lets go meanwhile must not leave it listening. */
export function recordWith(
  microphone: Microphone,
  onProgress: (progress: RecordingProgress) => void = () => {},
): Recording {
  let ending: Promise<Clip | null> | undefined;
  let listening = false;

  open += 1;
  const opened = microphone((progress) => !ending && onProgress(progress)).catch(
    () => 'failed' as const,
  );
  const started = opened.then((state) => {
    if (typeof state === 'string') {
      open -= 1;
      return state;
    }
    listening = !ending;
    return listening ? 'recording' : 'released';
  });

  async function finish(): Promise<Clip | null> {
    const early = !listening;
    const state = await opened;
    if (typeof state === 'string') return null;
    const clip = await state.end().catch(() => null);
    open -= 1;
    if (clip && early) void deleteFile(clip);
    return early ? null : clip;
  }
  const stop = () => (ending ??= finish());

  return {
    started,
    stop,
    async cancel() {
      const clip = await stop();
      if (clip) await deleteFile(clip);
    },
  };
}
