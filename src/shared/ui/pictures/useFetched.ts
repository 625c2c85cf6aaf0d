import { useEffect, useState } from 'react';

/** Fetches what a picture misses, and draws it again once that is there. */
export function useFetched(isMissing: boolean, fetch: () => Promise<void>): void {
  const [, drawAgain] = useState(0);
  useEffect(() => {
    if (!isMissing) return;
    let shown = true;
    void fetch().then(() => shown && drawAgain((times) => times + 1));
    return () => {
      shown = false;
    };
  }, [isMissing, fetch]);
}
