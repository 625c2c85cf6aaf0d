import { sharedValue } from '../basics/sharedValue';

/** The member listens to one: a live that goes on beside it is silent meanwhile, on both sides. */
export const clipHeard = sharedValue(false);

let stopOther = () => {};

/** Clips are heard one at a time. */
export function hearAlone(stop: () => void): void {
  stopOther();
  stopOther = stop;
}
