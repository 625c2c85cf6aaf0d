let stopOther = () => {};

/** One clip is heard at a time, wherever it was started. */
export function hearAlone(stop: () => void): void {
  stopOther();
  stopOther = stop;
}
