import { sharedValue } from '../../shared/basics/sharedValue';
import { perStay } from '../../shared/net/session';

/**
 * What comments say that the member has changed since their cards came, by kind and id; empty: they are
 * deleted.
 */
const changed = perStay(sharedValue<ReadonlyMap<string, string>>(new Map()));

export const changeWords = (kind: string, id: string, words: string) =>
  changed.set(new Map(changed.get()).set(`${kind} ${id}`, words));

/** Comments as they are by now, below a content of this kind. */
export function useWordsNow<Row extends { id: string; comment: string }>(
  typeContent: string,
  comments: Row[],
): Row[] {
  const words = changed.useValue();
  return comments.flatMap((told) => {
    const comment = words.get(`${typeContent}_comment ${told.id}`);
    if (comment === undefined) return told;
    return comment ? { ...told, comment } : [];
  });
}
