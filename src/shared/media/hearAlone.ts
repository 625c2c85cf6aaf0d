import type { Sound } from '../../platform/sound.types';
import { sharedValue } from '../basics/sharedValue';

/**
 * The member listens to a clip, records one, or looks at their call: songs and films that play by
 * themselves rest meanwhile, and a live that goes on beside it is silent on both sides.
 */
export const clipHeard = sharedValue(false);

const clips = new Set<object>();

/** So it is until the function that this returns is called: one may play while another is still recorded. */
export function holdSilence(): () => void {
  const clip = {};
  const follow = () => clipHeard.set(clips.size > 0);
  clips.add(clip);
  follow();
  return () => {
    clips.delete(clip);
    follow();
  };
}

/** For a song that plays for others, too: unheard it goes on, until the function that this returns is called. */
export function giveWay(song: Sound): () => void {
  const follow = () => song.setVolume(clipHeard.get() ? 0 : 1);
  follow();
  return clipHeard.watch(follow);
}

let stopOther = () => {};

/** Clips are heard one at a time. */
export function hearAlone(stop: () => void): void {
  stopOther();
  stopOther = stop;
}
