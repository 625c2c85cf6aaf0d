import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { Sound } from '../../platform/sound.types';
import { openSound } from '../../platform/sound';
import { useAwake } from '../basics/useAwake';
import { useNavigation } from '../open/navigation';
import { hearAlone, holdSilence } from './hearAlone';

export interface PlayedClip {
  status: 'idle' | 'loading' | 'playing';
  /** Seconds; 0 until it is known. */
  length: number;
  /** How much has been heard, from 0 to 1. */
  share: number;
  rate: number;
  toggle: () => void;
  /** Plays so many seconds of it. */
  hear: (from: number, seconds: number) => void;
  /** 1, 1.5, 2, and 1 again. */
  nextRate: () => void;
}

interface Options {
  /** Where the file itself doesn't tell: a clip just recorded. */
  length?: number;
  /** A short effect to choose: it plays on when its screen is left. */
  sample?: boolean;
  /** Begins anew at its end, until it is stopped. */
  repeats?: boolean;
  onFailed?: () => void;
}

const atRest = { status: 'idle', share: 0, rate: 1 } as const;

/** Plays one clip, until its end, another touch, or its screen is left. */
export function useClip(
  source: string,
  { length: known = 0, sample = false, repeats = false, onFailed }: Options = {},
): PlayedClip {
  const [now, setNow] = useState<Pick<PlayedClip, 'status' | 'share' | 'rate'>>(atRest);
  const [length, setLength] = useState(known);
  const player = useRef<Sound | null>(null);
  const isDrawn = useRef(false);
  const endSilence = useRef(() => {});
  const navigation = useNavigation();

  function release() {
    endSilence.current();
    player.current?.release();
    player.current = null;
  }

  function stop() {
    release();
    setNow(atRest);
  }

  async function start(part?: { from: number; seconds: number }) {
    hearAlone(stop);
    setNow({ ...atRest, status: 'loading' });
    let seconds = known;
    const sound = openSound(source, {
      loop: repeats,
      onProgress: (position) => {
        const isPast = part && position > part.from + part.seconds;
        if (part && repeats && (isPast || position < part.from - 1)) return sound.seek(part.from);
        if (isPast) return stop();
        if (seconds) setNow((last) => ({ ...last, share: Math.min(1, position / seconds) }));
      },
      onEnd: (whole) => {
        if (player.current !== sound) return;
        stop();
        if (!whole) onFailed?.();
      },
      // It would go on by itself, on another screen and for all around.
      onPaused: () => player.current === sound && stop(),
    });
    player.current = sound;
    if (!part) sound.play();
    const found = await sound.loaded;
    if (player.current !== sound) return;
    if (found === null) {
      stop();
      onFailed?.();
      return;
    }
    if (part) {
      sound.seek(part.from);
      sound.play();
    }
    if (!seconds) seconds = found;
    setLength(seconds);
    if (isDrawn.current) endSilence.current = holdSilence();
    setNow((last) => ({ ...last, status: 'playing' }));
  }

  const end = useEffectEvent(release);
  // A sample plays on, but nobody would hear of it if something else broke it off.
  const letGo = useEffectEvent(() => endSilence.current());
  useEffect(() => {
    isDrawn.current = true;
    return () => {
      isDrawn.current = false;
      if (sample) letGo();
      else end();
    };
  }, [sample]);

  const busy = now.status !== 'idle';
  useAwake(busy && !repeats);
  const leaves = busy && !sample;
  const leave = useEffectEvent(stop);
  useEffect(
    () => (leaves ? navigation.addListener('blur', leave) : undefined),
    [leaves, navigation],
  );

  return {
    ...now,
    length,
    toggle: () => (busy ? stop() : void start()),
    hear: (from, seconds) => void start({ from, seconds }),
    nextRate() {
      const rate = now.rate === 1 ? 1.5 : now.rate === 1.5 ? 2 : 1;
      player.current?.setRate(rate);
      setNow({ ...now, rate });
    },
  };
}
