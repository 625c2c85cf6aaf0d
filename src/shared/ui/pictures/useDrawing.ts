import type { Drawing, PictureName } from './pictures';
import { pictures } from './pictures';
import { useFetched } from './useFetched';

let more: Record<string, Drawing> | undefined;

/** Once the first screen stands, so that the others find their pictures at once. */
export async function fetchPictures(): Promise<void> {
  // Without a network the places stay empty; the next picture asks again.
  more ??= await import('./morePictures').then(
    ({ morePictures }) => morePictures,
    () => undefined,
  );
}

/** What a picture's name stands for; undefined until the rarer ones are there. */
export function useDrawing(name: PictureName): Drawing | undefined {
  const known = (pictures as Record<string, Drawing>)[name] ?? more?.[name];
  useFetched(!known, fetchPictures);
  return known;
}
