/** An address, or one of the app's own sounds as `require` gives it. */
export type SoundSource = string | number;

export interface SoundOptions {
  loop?: boolean;
  /** From 0 to 1. */
  volume?: number;
  /** 1 is its own speed. */
  rate?: number;
  /** Seconds from the start, several times a second while it plays. */
  onProgress?: (position: number) => void;
  /** It has come to its end, or (false) can't be played any further. */
  onEnd?: (whole: boolean) => void;
  /** Silenced from outside: somebody rings, the headset is gone, the phone shows another app. */
  onPaused?: () => void;
}

export interface Sound {
  /** Its length in seconds once it can be heard; null when it can't be, or is released before. */
  loaded: Promise<number | null>;
  /** Starts or goes on; at once, or as soon as it is loaded. */
  play(): void;
  pause(): void;
  /** Pauses, back at the start. */
  stop(): void;
  seek(position: number): void;
  setRate(rate: number): void;
  setVolume(volume: number): void;
  /** Ends it for good. A sound belongs to who opened it, and lasts until this. */
  release(): void;
}
