import type { Sound, SoundSource } from '../../platform/sound.types';
import { openSound } from '../../platform/sound';
import type { SoundName } from './soundFiles';

const fetchList = () => import('./soundFiles');

/** Where sounds follow touches: the first touch needn't wait for the list of them. */
export async function fetchSounds(): Promise<void> {
  // Without a network the first sound asks again.
  await fetchList().catch(() => {});
}

/** The file of one of the app's own sounds; the list of them is loaded with the first. */
export async function soundFile(name: SoundName): Promise<SoundSource> {
  const { soundFiles } = await fetchList();
  return soundFiles[name];
}

const playing = new Map<SoundName, Sound>();

/** Plays a short sound once; `useTone` loops. */
export function playSound(name: SoundName, onEnd?: () => void): void {
  soundFile(name).then(
    (file) => {
      const sound = openSound(file, {
        onEnd() {
          sound.release();
          if (playing.get(name) === sound) playing.delete(name);
          onEnd?.();
        },
      });
      playing.set(name, sound);
      sound.play();
    },
    // Without a network there is no sound, and nothing to tell.
    () => {},
  );
}

/** What it told of is over before its sound is. */
export function stopSound(name: SoundName): void {
  playing.get(name)?.release();
  playing.delete(name);
}
