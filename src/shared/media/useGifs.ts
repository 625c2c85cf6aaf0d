import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { Pages } from '../state/pages';
import { arrived, asking, failed, noPages } from '../state/pages';
import type { ListView } from '../lists/usePagedList';
import { useLanguage } from '../words/texts';
import type { Gif } from './gifs';
import { findGifs, gifsAPage } from './gifs';

/** The catalogue's GIFs for what is typed. It is asked once the member pauses. */
export function useGifs(wanted: string): ListView<Gif> {
  const language = useLanguage();
  const [pages, setPages] = useState<Pages<Gif>>(noPages);
  const latest = useRef(0);

  async function load(first: boolean, offset: number) {
    const ticket = (latest.current += 1);
    const gifs = await findGifs(wanted, offset, language);
    if (ticket !== latest.current) return;
    setPages((now) => (gifs ? arrived(now, first, gifs, gifsAPage, ({ id }) => id) : failed(now)));
  }

  const first = useEffectEvent(() => {
    // Those that are shown were found for other words.
    setPages(noPages);
    void load(true, 0);
  });
  useEffect(() => {
    const pause = setTimeout(first, wanted ? 300 : 0);
    return () => {
      clearTimeout(pause);
      latest.current += 1;
    };
  }, [wanted]);

  function ask(again: boolean) {
    setPages(asking(pages, again));
    void load(again, again ? 0 : pages.offset);
  }

  return {
    ...pages,
    refresh: () => ask(true),
    more: () => {
      if (pages.status === 'ready' && !pages.loadingMore && !pages.atEnd) ask(false);
    },
  };
}
