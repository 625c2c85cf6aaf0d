/**
 * What only one tab may be at: a browser can have the app open in several. The result lets go of it,
 * and so does the end of the tab; null: another one is at it.
 */
export function claim(name: string): Promise<(() => void) | null> {
  return new Promise((tell) => {
    // Where the site isn't safe there are no locks.
    if (!('locks' in navigator)) return tell(() => {});
    // One that has only just let go needs a moment for it.
    const signal = AbortSignal.timeout(300);
    navigator.locks
      .request(name, { signal }, () => new Promise<void>((end) => tell(end)))
      .catch(() => tell(null));
  });
}
