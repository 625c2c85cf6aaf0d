let taken = 0;
const watchers = new Set<() => void>();

/** Phones open one camera at a time: that of a talk rests while the member takes a photo. */
export const isCameraTaken = () => taken > 0;

/** For the camera that takes photos, until the function that it returns is called. */
export function takeCamera(): () => void {
  const change = (by: 1 | -1) => {
    taken += by;
    watchers.forEach((changed) => changed());
  };
  change(1);
  return () => change(-1);
}

export function watchCamera(changed: () => void): () => void {
  watchers.add(changed);
  return () => void watchers.delete(changed);
}
