/** A page goes on though nobody looks at it. */
export function goOnAway(): () => void {
  return () => {};
}
