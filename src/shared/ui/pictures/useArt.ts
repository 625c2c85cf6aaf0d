import type { ArtName, artFiles } from './art/files';
import { firstArtFiles } from './art/firstFiles';
import { useFetched } from './useFetched';

type Files = typeof artFiles;

let known: Partial<Files> = firstArtFiles;

async function fetchFiles(): Promise<void> {
  // Without a network the place stays empty; the next drawing asks again.
  known = await import('./art/files').then(
    ({ artFiles }) => artFiles,
    () => known,
  );
}

/** The file of a drawing; the list of the rarer ones is loaded with the first of them. */
export function useArt(name: ArtName): Files[ArtName] | undefined {
  useFetched(known[name] === undefined, fetchFiles);
  return known[name];
}
