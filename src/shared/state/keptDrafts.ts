import { watchTexts } from '../../platform/storage';
import { isSignedIn, perStay } from '../net/session';
import { Draft } from './drafts';
import { keptList } from './keptList';
import { dispatch } from './store';

const place = 'dataDrawContents';
export const keptDrafts = keptList(place, Draft);

/** What this tab keeps there only in case that it ends: it still stands in a form. */
export const stillWritten = perStay(new Set<number>());

/** The drafts as the device keeps them; another tab may have written or published some. */
export async function recallDrafts(): Promise<void> {
  const value = (await keptDrafts.read()).filter(({ tempID }) => !stillWritten.has(tempID));
  dispatch({ type: 'SET_DRAW_CONTENTS', value });
}

watchTexts((changed) => {
  if (changed === place && isSignedIn()) void recallDrafts();
});
