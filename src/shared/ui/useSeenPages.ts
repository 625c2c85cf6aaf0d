import type { ReactNode } from 'react';
import { Children, useState } from 'react';

/** The pages, empty until they have come into sight once; `always` is there from the beginning. */
export function useSeenPages(children: ReactNode, page: number, always = page) {
  const [seen, setSeen] = useState(() => new Set([always, page]));
  const see = (next: number) => {
    if (!seen.has(next)) setSeen(new Set(seen).add(next));
  };
  if (!seen.has(page)) see(page);
  const pages = Children.toArray(children).map((child, place) => (seen.has(place) ? child : null));
  return { pages, see };
}
