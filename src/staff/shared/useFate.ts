import { useState } from 'react';

/** By the records as they were loaded. */
const fates = new WeakMap<object, object>();

/**
 * What has become of a row since it was loaded: it may leave the page and come back, and takes along
 * whatever lives in it alone.
 */
export function useFate<Fate extends object>(
  row: object,
  before: Fate,
): [Fate, (change: Partial<Fate>) => void] {
  const known = () => (fates.get(row) as Fate | undefined) ?? before;
  const [held, setHeld] = useState(() => ({ row, fate: known() }));
  function change(changes: Partial<Fate>) {
    const fate = { ...known(), ...changes };
    fates.set(row, fate);
    setHeld({ row, fate });
  }
  // Loaded anew, it is as the service tells it.
  return [held.row === row ? held.fate : before, change];
}
