/** Starts the app anew, as if it had been closed and opened. */
export async function restart(): Promise<void> {
  location.reload();
}

/** Differs from one version of the app to the next: the scripts of its page, not those fetched later. */
export const build = () =>
  Array.from(
    document.querySelectorAll('script[defer]'),
    ({ attributes }) => attributes.getNamedItem('src')?.value,
  ).join();

/** A page is told before it goes. */
export const endsUntold = false;

/** Keeps something from a page that goes for the one that is loaded in its stead. */
export function keepForReload(name: string, write: () => unknown): void {
  addEventListener('pagehide', () => {
    try {
      sessionStorage.setItem(name, JSON.stringify(write()));
    } catch {
      // A browser that keeps nothing for this site begins anew.
    }
  });
}

/** What the page before it has kept; null for a page that was opened otherwise. */
export function keptForReload(name: string): string | null {
  try {
    // On a wide screen the app stands in a frame: what was loaded anew is the page around it.
    const [way] = top!.performance.getEntriesByType('navigation');
    const isOpened = (way as PerformanceNavigationTiming).type === 'navigate';
    return isOpened ? null : sessionStorage.getItem(name);
  } catch {
    return null;
  }
}
