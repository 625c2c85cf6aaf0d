import type { Sound, SoundOptions, SoundSource } from './sound.types';

export function openSound(source: SoundSource, options: SoundOptions = {}): Sound {
  const audio = new Audio(String(source));
  audio.preload = 'auto';
  audio.loop = options.loop ?? false;
  audio.volume = options.volume ?? 1;
  audio.defaultPlaybackRate = audio.playbackRate = options.rate ?? 1;
  let told = options;

  const loaded = new Promise<number | null>((resolve) => {
    audio.onloadedmetadata = () => resolve(Number.isFinite(audio.duration) ? audio.duration : 0);
    audio.onemptied = () => resolve(null);
    audio.onerror = () => {
      resolve(null);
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
      audio.pause();
      audio.removeAttribute('src');
      audio.load();
    },
  };
}
