import { sharedValue } from '../basics/sharedValue';

/**
 * The member listens to one, or records a voice: songs and films that play by themselves rest meanwhile,
 * and a live that goes on beside it is silent on both sides.
 */
export const clipHeard = sharedValue(false);

let stopOther = () => {};

/** Clips are heard one at a time. */
export function hearAlone(stop: () => void): void {
  stopOther();
  stopOther = stop;
}
