import { sharedValue } from '../basics/sharedValue';

/**
 * The member listens to a clip, or records one: songs and films that play by themselves rest meanwhile,
 * and a live that goes on beside it is silent on both sides.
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

let stopOther = () => {};

/** Clips are heard one at a time. */
export function hearAlone(stop: () => void): void {
  stopOther();
  stopOther = stop;
}
