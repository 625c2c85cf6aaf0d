import { useEffect } from 'react';
import { openSound } from '../../platform/sound';
import type { SoundSource } from '../../platform/sound.types';
import type { SoundName } from './soundFiles';
import { soundFile } from './sounds';

/** Sounds again and again until it changes, or who asked for it goes. */
export function useTone(name: SoundName | null, volume = 1): void {
  useLoop(name, soundFile, volume);
}

/** The same with music that the service sends. */
export function useMusic(address: string | null, volume: number): void {
  useLoop(address, streamed, volume);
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
