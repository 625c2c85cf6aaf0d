import { useEffect, useEffectEvent, useRef } from 'react';
import type { Sure } from './makeSure';
import { makeSure } from './makeSure';

/** Milliseconds between two questions: doubts may come in crowds. */
const pause = 300;

/** Only what is newer than its newest, or all of it: something may have gone or changed. */
export type Wanted = 'news' | 'all';

interface Page {
  /** Brings it; false while it hasn't come. */
  ask: (wanted: Wanted) => Promise<boolean>;
  /** Nothing is missed while nobody looks: whoever comes back wants it anew. */
  isInFront: boolean;
  /** After so many milliseconds without any news of the page it is asked for them. */
  quiet?: number;
}

/**
 * For a page that comes by request while others change it: whatever raises a doubt has it asked for,
 * one question at a time, until it is answered.
 */
export function useSure(page: Page): { line: Sure['line']; want: (wanted: Wanted) => void } {
  const sure = useRef<Sure>(null);
  const work = useRef({ wanted: null as Wanted | null, runs: false, hadLine: false });

  function note(wanted: Wanted) {
    if (work.current.wanted !== 'all') work.current.wanted = wanted;
  }
  async function run() {
    const { current } = work;
    if (current.runs) return;
    current.runs = true;
    while (current.wanted && sure.current) {
      const { wanted } = current;
      // A doubt that comes up from now on needs another question.
      current.wanted = null;
      const isAnswered = await page.ask(wanted);
      if (!isAnswered) {
        note(wanted);
        break;
      }
      await new Promise((resolve) => setTimeout(resolve, pause));
    }
    current.runs = false;
  }

  const goesOn = useEffectEvent(() =>
    page.isInFront ? { ask: () => void run(), quiet: page.quiet } : null,
  );
  useEffect(() => {
    const { end } = (sure.current = makeSure({
      goesOn: () => goesOn(),
      isSure: () => !work.current.wanted && !work.current.runs,
      onMissed: (why) => note(why === 'quiet' ? 'news' : 'all'),
    }));
    return () => {
      sure.current = null;
      end();
    };
  }, []);

  return {
    line(on) {
      // Until there was a line, nothing was heard. An answer that was on its way as one broke doesn't
      // know what has changed since.
      if (on) note(work.current.hadLine ? 'all' : 'news');
      if (on) work.current.hadLine = true;
      sure.current?.line(on);
    },
    want(wanted) {
      note(wanted);
      void run();
    },
  };
}
