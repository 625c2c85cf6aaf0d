import type { RecordingProgress } from '../../platform/recording';
import { sharedValue } from '../basics/sharedValue';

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
  const heard = sharedValue(nothing);
  return {
    tell: ({ milliseconds, level }) =>
      heard.set({ milliseconds, levels: [...heard.get().levels.slice(1), level] }),
    reset: () => heard.set(nothing),
    useHeard: heard.useValue,
  };
}
