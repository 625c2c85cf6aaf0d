import { useSyncExternalStore } from 'react';
import type { RecordingProgress } from '../../platform/recording';

/** Follows a voice while it is recorded; only what shows it is drawn again. */
export interface VoiceMeter {
  tell: (progress: RecordingProgress) => void;
  reset: () => void;
  useHeard: () => Heard;
}

interface Heard {
  milliseconds: number;
  /** How loud it was, newest last. */
  levels: readonly number[];
}

const nothing: Heard = { milliseconds: 0, levels: Array.from({ length: 24 }, () => 0) };

export function voiceMeter(): VoiceMeter {
  let heard = nothing;
  const watchers = new Set<() => void>();
  const get = () => heard;
  const watch = (watcher: () => void) => {
    watchers.add(watcher);
    return () => watchers.delete(watcher);
  };
  const set = (next: Heard) => {
    heard = next;
    watchers.forEach((tell) => tell());
  };
  return {
    tell: ({ milliseconds, level }) =>
      set({ milliseconds, levels: [...heard.levels.slice(1), level] }),
    reset: () => set(nothing),
    useHeard: () => useSyncExternalStore(watch, get, get),
  };
}
