import { useEffect, useState } from 'react';
import type { ArtName, artFiles } from './art/files';

type Files = typeof artFiles;

let loaded: Files | undefined;
const load = () => import('./art/files');

/** The file of a drawing; the list of them is loaded with the first one shown. */
export function useArt(name: ArtName): Files[ArtName] | undefined {
  const [files, setFiles] = useState(loaded);
  useEffect(() => {
    if (files) return;
    let shown = true;
    load().then(
      ({ artFiles }) => {
        loaded = artFiles;
        if (shown) setFiles(artFiles);
      },
      // Without a network the place stays empty; the next drawing asks again.
      () => {},
    );
    return () => {
      shown = false;
    };
  }, [files]);
  return files?.[name];
}
