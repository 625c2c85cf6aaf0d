import { record } from './standIn';

/** Buzzes for so many milliseconds, or by turns: wait, buzz, wait, buzz. */
export function vibrate(rhythm: number | number[]): void {
  record('vibrations', rhythm);
  const buzzFirst = typeof rhythm === 'number' ? [rhythm] : [0, ...rhythm];
  navigator.vibrate?.(buzzFirst);
}

/** For what is felt on Android alone. */
export function vibrateOnAndroid(rhythm: number | number[]): void {
  vibrate(rhythm);
}
