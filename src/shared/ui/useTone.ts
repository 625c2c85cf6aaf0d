import { useEffect } from 'react';
import { openSound } from '../../platform/sound';
import type { SoundName } from './soundFiles';
import { soundFile } from './sounds';

/** Sounds again and again until it changes, or who asked for it goes. */
export function useTone(name: SoundName | null, volume = 1): void {
  useEffect(() => {
    if (!name) return;
    let end = () => {};
    let isOver = false;
    soundFile(name).then(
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
  }, [name, volume]);
}
