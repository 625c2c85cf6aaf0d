import { useEffect, useState } from 'react';
import type { ArtName, artFiles } from './art/files';
import { firstArtFiles } from './art/firstFiles';

type Files = typeof artFiles;

let known: Partial<Files> = firstArtFiles;
const load = () => import('./art/files');

/** The file of a drawing; the list of the rarer ones is loaded with the first of them. */
export function useArt(name: ArtName): Files[ArtName] | undefined {
  const [, drawAgain] = useState(0);
  const isMissing = known[name] === undefined;
  useEffect(() => {
    if (!isMissing) return;
    let shown = true;
    load().then(
      ({ artFiles }) => {
        known = artFiles;
        if (shown) drawAgain((times) => times + 1);
      },
      // Without a network the place stays empty; the next drawing asks again.
      () => {},
    );
    return () => {
      shown = false;
    };
  }, [isMissing]);
  return known[name];
}
