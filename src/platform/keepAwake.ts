/** The screen stays lit until the function that it returns is called. */
export function keepAwake(): () => void {
  // Not every browser can, and none does for a page that nobody looks at.
  const lock = navigator.wakeLock?.request('screen').catch(() => null);
  return () => void lock?.then((held) => held?.release());
}
