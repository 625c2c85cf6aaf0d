import { takePlayer } from './player';
import type { Sound, SoundOptions, SoundSource } from './sound.types';

export function openSound(source: SoundSource, options: SoundOptions = {}): Sound {
  const audio = takePlayer();
  audio.preload = 'auto';
  audio.src = String(source);
  audio.loop = options.loop ?? false;
  audio.volume = options.volume ?? 1;
  audio.defaultPlaybackRate = audio.playbackRate = options.rate ?? 1;
  let told = options;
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

  return {
    loaded,
    play() {
      // A browser refuses sound until the page has been touched.
      audio.play().catch((error: Error) => error.name === 'NotAllowedError' && told.onEnd?.(false));
    },
    pause: () => audio.pause(),
    stop() {
      audio.pause();
      audio.currentTime = 0;
    },
    seek(position) {
      audio.currentTime = position;
    },
    setRate(rate) {
      audio.playbackRate = rate;
    },
    setVolume(volume) {
      audio.volume = volume;
    },
    release() {
      told = {};
      giveUp();
      audio.pause();
      audio.removeAttribute('src');
      audio.load();
    },
  };
}
