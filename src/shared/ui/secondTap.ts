/** Milliseconds in which a second tap was meant for what the first one pressed, not for what came of it. */
const doubleTap = 300;

let last = { x: 0, y: 0, at: 0 };

interface Press {
  /** Phones name here when the finger was there: busy ones tell of it late. */
  nativeEvent: { pageX: number; pageY: number; timestamp?: number };
  timeStamp: number;
}

/** Whether the same spot has just been pressed. Every button asks, so that the next one knows. */
export function isSecondTap({ nativeEvent, timeStamp }: Press): boolean {
  const { pageX: x, pageY: y, timestamp: at = timeStamp } = nativeEvent;
  const isNear = Math.hypot(x - last.x, y - last.y) < 20;
  const isSecond = isNear && at - last.at < doubleTap;
  // Whoever goes on tapping quickly means it: the next one counts again.
  if (!isSecond) last = { x, y, at };
  return isSecond;
}
