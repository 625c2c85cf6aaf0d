let stopOther = () => {};

/** Clips are heard one at a time. */
export function hearAlone(stop: () => void): void {
  stopOther();
  stopOther = stop;
}
