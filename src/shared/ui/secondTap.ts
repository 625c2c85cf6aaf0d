import { navigationRef } from '../open/navigation';

/** Milliseconds in which a second tap was meant for what the first one pressed, not for what came of it. */
const doubleTap = 300;

/** The screen or sheet that lies over all others. */
const uppermost = () =>
  navigationRef.isReady() ? navigationRef.getRootState()?.routes.at(-1)?.key : undefined;

let last = { x: 0, y: 0, at: 0, on: null as unknown, over: undefined as string | undefined };

interface Press {
  /** Phones name here when the finger was there: busy ones tell of it late. */
  nativeEvent: { pageX: number; pageY: number; timestamp?: number };
  timeStamp: number;
  /** What was pressed. */
  currentTarget: unknown;
}

/**
 * Whether the member means what they press. The second tap of a hasty finger isn't meant for what has come up
 * under it, nor `once` for the same thing again. A busy phone tells what was pressed of the second one too, though
 * the first has led elsewhere: it isn't to open that twice. Every button asks, so that the next one knows.
 */
export function isMeant({ nativeEvent, timeStamp, currentTarget: on }: Press, once = false) {
  const { pageX: x, pageY: y, timestamp: at = timeStamp } = nativeEvent;
  const isNear = Math.hypot(x - last.x, y - last.y) < 20;
  const over = uppermost();
  if (isNear && at - last.at < doubleTap) return on === last.on && over === last.over && !once;
  // Whoever goes on tapping quickly means it: the next one counts again.
  last = { x, y, at, on, over };
  return true;
}
