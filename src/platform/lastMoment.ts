/** Calls when this may be the last moment of the app, which ends without asking anybody. */
export function watchLastMoment(act: () => void): () => void {
  addEventListener('pagehide', act);
  return () => removeEventListener('pagehide', act);
}
