/**
 * What only one tab may be at: a browser can have the app open in several. The result lets go of it,
 * and so does the end of the tab; null: another one is at it.
 */
export function claim(name: string): Promise<(() => void) | null> {
  return new Promise((tell) => {
    if (!hasLocks()) return tell(() => {});
    const giveUp = new AbortController();
    navigator.locks
      .request(name, { signal: giveUp.signal }, () => new Promise<void>((end) => tell(end)))
      .catch((error: Error) => tell(error.name === 'AbortError' ? null : () => {}));
    // Once it is ours, nothing is given up any more.
    void isClaimed(name).then((isTaken) => isTaken && giveUp.abort());
  });
}

/** Whether any tab is at it. */
export async function isClaimed(name: string): Promise<boolean> {
  if (!hasLocks()) return false;
  const isHeld = async () => {
    const locks = await navigator.locks.query().catch(() => null);
    return !!locks?.held?.some((lock) => lock.name === name);
  };
  if (!(await isHeld())) return false;
  // One that has only just let go needs a moment for it.
  await new Promise((resolve) => setTimeout(resolve, 300));
  return isHeld();
}

/**
 * Where the site isn't safe there are none. A browser that keeps nothing for this site refuses them: no
 * other tab knows of what this one is at.
 */
const hasLocks = () => 'locks' in navigator;
