import { fetchCode } from '../open/fetchCode';
import { showToast } from '../ui/Toast';
import { Main } from '../words/common';
import { textsNow } from '../words/texts';

/** Begins a story. Its code isn't there before somebody wants one; false when nothing came of it. */
export async function openStoryCamera(): Promise<boolean> {
  try {
    const { openForStory } = await fetchCode(() => import('./storyCamera'));
    return await openForStory();
  } catch {
    showToast(textsNow(Main).errorOccured);
    return false;
  }
}
