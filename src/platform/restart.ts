/** Starts the app anew, as if it had been closed and opened. */
export async function restart(): Promise<void> {
  location.reload();
}

const place = 'place';

/** Keeps a text from a page that goes to the one that is loaded in its stead. */
export function keepForReload(write: () => string): void {
  addEventListener('pagehide', () => {
    try {
      sessionStorage.setItem(place, write());
    } catch {
      // A browser that keeps nothing for this site begins anew.
    }
  });
}

/** What the page before it has kept; null for a page that was opened otherwise. */
export function keptForReload(): string | null {
  try {
    // On a wide screen the app stands in a frame: what was loaded anew is the page around it.
    const [way] = top!.performance.getEntriesByType('navigation');
    const isOpened = (way as PerformanceNavigationTiming).type === 'navigate';
    return isOpened ? null : sessionStorage.getItem(place);
  } catch {
    return null;
  }
}
