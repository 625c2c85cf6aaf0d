import type { Ref } from 'react';

export interface BareFilmProps {
  /** An address, or a file on the device. */
  source: string;
  paused: boolean;
  muted?: boolean;
  loop?: boolean;
  /** For phones: while its sound is heard, the member's own music rests. */
  hushesOthers?: boolean;
  /** Its first picture stands. */
  onReady?: () => void;
  /** Some four times a second, in seconds. */
  onProgress?: (position: number, length: number) => void;
  onEnd?: () => void;
  /** There is no such film, or no connection. */
  onFailed?: () => void;
  ref?: Ref<BareFilmHandle>;
}

export interface BareFilmHandle {
  seek: (seconds: number) => void;
  /** Goes on where somebody rang, or the headset was taken off; false where nothing has stopped it. */
  resume: () => boolean;
}
