import { useEffect } from 'react';
import { openSound } from '../../platform/sound';
import type { SoundSource } from '../../platform/sound.types';
import type { SoundName } from '../ui/soundFiles';
import { soundFile } from '../ui/sounds';
import { clipHeard } from './hearAlone';

/** Sounds again and again until it changes, or who asked for it goes; not over a call or a clip. */
export function useTone(name: SoundName | null, volume = 1): void {
  useLoop(clipHeard.useValue() ? null : name, soundFile, volume);
}

/** The same with music that the service sends. */
export function useMusic(address: string | null, volume: number): void {
  useLoop(clipHeard.useValue() ? null : address, streamed, volume);
}

/** The call's own, for which all others are silent. */
export function useRing(name: SoundName | null): void {
  useLoop(name, soundFile, 1);
}

const streamed = (address: string) => Promise.resolve(address);

function useLoop<Name extends string>(
  name: Name | null,
  fileOf: (name: Name) => Promise<SoundSource>,
  volume: number,
): void {
  useEffect(() => {
    if (!name) return;
    let end = () => {};
    let isOver = false;
    fileOf(name).then(
      (file) => {
        if (isOver) return;
        const tone = openSound(file, { loop: true, volume });
        tone.play();
        end = () => tone.release();
      },
      () => {},
    );
    return () => {
      isOver = true;
      end();
    };
  }, [name, fileOf, volume]);
}
