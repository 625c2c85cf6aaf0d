import type { SoundSource } from '../../platform/sound.types';
import { openSound } from '../../platform/sound';
import type { SoundName } from './soundFiles';

/** The file of one of the app's own sounds; the list of them is loaded with the first. */
export async function soundFile(name: SoundName): Promise<SoundSource> {
  const { soundFiles } = await import('./soundFiles');
  return soundFiles[name];
}

/** Plays a short sound once. What can be stopped is opened by its screen, and `useTone` loops. */
export function playSound(name: SoundName, onEnd?: () => void): void {
  soundFile(name).then(
    (file) => {
      const sound = openSound(file, {
        onEnd() {
          sound.release();
          onEnd?.();
        },
      });
      sound.play();
    },
    // Without a network there is no sound, and nothing to tell.
    () => {},
  );
}
