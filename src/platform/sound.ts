import { givePlayerBack, takePlayer } from './player';
import type { Sound, SoundOptions, SoundSource } from './sound.types';

export function openSound(source: SoundSource, options: SoundOptions = {}): Sound {
  const audio = takePlayer();
  audio.preload = 'auto';
  audio.src = String(source);
  audio.loop = options.loop ?? false;
  audio.volume = options.volume ?? 1;
  audio.defaultPlaybackRate = audio.playbackRate = options.rate ?? 1;
  let told = options;
  let released = false;
  let giveUp: () => void;

  const loaded = new Promise<number | null>((resolve) => {
    giveUp = () => resolve(null);
    audio.onloadedmetadata = () => resolve(Number.isFinite(audio.duration) ? audio.duration : 0);
    audio.onerror = () => {
      giveUp();
      told.onEnd?.(false);
    };
  });
  audio.ontimeupdate = () => told.onProgress?.(audio.currentTime);
  audio.onended = () => told.onEnd?.(true);
  audio.onpause = () => {
    if (!audio.ended) told.onPaused?.();
  };

  /** After its release the player may already be another sound's. */
  const whileHeld =
    <Args extends unknown[]>(act: (...args: Args) => void) =>
    (...args: Args) => {
      if (!released) act(...args);
    };

  return {
    loaded,
    play: whileHeld(() => {
      // A browser refuses sound until the page has been touched.
      audio.play().catch((error: Error) => error.name === 'NotAllowedError' && told.onEnd?.(false));
    }),
    pause: whileHeld(() => audio.pause()),
    stop: whileHeld(() => {
      audio.pause();
      audio.currentTime = 0;
    }),
    seek: whileHeld((position) => {
      audio.currentTime = position;
    }),
    setRate: whileHeld((rate) => {
      audio.playbackRate = rate;
    }),
    setVolume: whileHeld((volume) => {
      audio.volume = volume;
    }),
    release: whileHeld(() => {
      released = true;
      told = {};
      giveUp();
      givePlayerBack(audio);
    }),
  };
}

/** A browser can't tell whether its phone is muted. */
export const muteWithPhone = () => () => {};
