import { writeTexts } from '../../platform/storage';
import { readJSON } from '../../platform/storedJSON';
import { currentStay, duringStay } from '../net/session';
import type { Shape } from '../net/shapes';
import { list } from '../net/shapes';

interface KeptList<Row> {
  read: () => Promise<Row[]>;
  /** False when there is no room for it. Never comes once the member's stay has ended. */
  change: (change: (kept: Row[]) => Row[]) => Promise<boolean>;
}

/**
 * What a member has made or received, as the device keeps it under this name. One change comes
 * after the other, each made to what is kept by then: what other screens and tabs have put there
 * stays. None is written once the member has left, where the next one would find it.
 */
export function keptList<Row>(
  place: string,
  row: Shape<Row>,
  textOf: (rows: Row[]) => string = (rows) => JSON.stringify(rows),
): KeptList<Row> {
  const read = async () => list(row)(await readJSON(place)) ?? [];
  let latest: Promise<unknown> = Promise.resolve();

  return {
    read,
    change(change) {
      const stay = currentStay();
      const own = latest.then(async () => {
        const text = textOf(change(await read()));
        return stay === currentStay() && writeTexts({ [place]: text });
      });
      latest = own;
      return duringStay(own);
    },
  };
}
