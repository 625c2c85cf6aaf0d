import { watchTexts, writeTexts } from '../../platform/storage';
import { readJSON } from '../../platform/storedJSON';
import { isSignedIn, perStay } from '../net/session';
import { list } from '../net/shapes';
import { Draft } from './drafts';
import { dispatch } from './store';

const place = 'dataDrawContents';
const read = async () => list(Draft)(await readJSON(place)) ?? [];

/** What this tab keeps there only in case that it ends: it still stands in a form. */
export const stillWritten = perStay(new Set<number>());

/** The drafts as the device keeps them; another tab may have written or published some. */
export async function recallDrafts(): Promise<void> {
  const value = (await read()).filter(({ tempID }) => !stillWritten.has(tempID));
  dispatch({ type: 'SET_DRAW_CONTENTS', value });
}

watchTexts((changed) => {
  if (changed === place && isSignedIn()) void recallDrafts();
});

let latest: Promise<unknown> = Promise.resolve();

/**
 * One change after the other, each made to what is kept by then: what other tabs have put there
 * stays. False when there is no room for it.
 */
export function changeKeptDrafts(change: (kept: Draft[]) => Draft[]): Promise<boolean> {
  const own = latest.then(async () =>
    writeTexts({ [place]: JSON.stringify(change(await read())) }),
  );
  latest = own;
  return own;
}
