/**
 * How many frames stood for over 50 ms. Browsers tell times by the tenth, so three turns of the
 * screen, which are 50 ms, come as 49.9 to 50.1: whole milliseconds count them all alike.
 */
export function longFrames(frames) {
  return frames.filter((time) => Math.round(time) > 50).length;
}
