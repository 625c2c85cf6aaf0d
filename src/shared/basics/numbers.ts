/** Cut toward zero: 66.6 is 66, -2.7 is -2. */
export function wholePart(value: number | string): number {
  return Math.trunc(Number(value));
}
