/** Milliseconds in which a second tap was meant for what the first one pressed, not for what came of it. */
const doubleTap = 300;

let last = { x: 0, y: 0, at: 0 };

interface Press {
  nativeEvent: { pageX: number; pageY: number };
  /** When the finger was there: a busy phone tells of it late. */
  timeStamp: number;
}

/** Whether the same spot has just been pressed. Every button asks, so that the next one knows. */
export function isSecondTap({
  nativeEvent: { pageX: x, pageY: y },
  timeStamp: at,
}: Press): boolean {
  const isNear = Math.hypot(x - last.x, y - last.y) < 20;
  const isSecond = isNear && at - last.at < doubleTap;
  last = { x, y, at };
  return isSecond;
}
