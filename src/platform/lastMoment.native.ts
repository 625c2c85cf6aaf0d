/** A phone ends an app without a word: any moment may be the last one. */
export function watchLastMoment(act: () => void): () => void {
  act();
  const beat = setInterval(act, 5000);
  return () => clearInterval(beat);
}
