import { useRef, useState } from 'react';
import { Main } from '../words/common';
import { showToast } from '../ui/Toast';
import { textsNow } from '../words/texts';

/**
 * How far a list has come that something else holds. A page that couldn't be had isn't passed over:
 * the same one is asked for again.
 */
export function useNextPage(step = 0) {
  const [isNextLost, setLost] = useState(false);
  const run = useRef({ offset: 0 });

  return {
    isNextLost,
    /** The list begins anew. When that fails, what `isShown` stays, and the member is told. */
    async begin(fetch: () => Promise<boolean>, isShown: boolean): Promise<void> {
      run.current = { offset: 0 };
      setLost(false);
      if (!(await fetch()) && isShown) showToast(textsNow(Main).errorOccured);
    },
    /** `fetch` tells whether the page has come. */
    async ask(fetch: (offset: number) => Promise<boolean>): Promise<void> {
      const own = run.current;
      const offset = own.offset + step;
      setLost(false);
      const hasCome = await fetch(offset);
      if (own !== run.current) return;
      if (hasCome) own.offset = offset;
      else setLost(true);
    },
  };
}
