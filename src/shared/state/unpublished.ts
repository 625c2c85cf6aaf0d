import { readJSON } from '../../platform/storedJSON';
import { keptDrafts } from './keptDrafts';
import { getState } from './store';

/** Under this name the device keeps the stories that members have made and not published yet. */
export const unsentStories = 'unsentStories';

/** Whether something that the member has made waits to be published: it goes with their session. */
export async function hasUnpublished(): Promise<boolean> {
  if (getState().contentsReducer.dataDrawContents.length > 0) return true;
  // While the app starts it knows of none yet.
  if ((await keptDrafts.read()).length > 0) return true;
  const stories = await readJSON(unsentStories);
  return Array.isArray(stories) && stories.length > 0;
}
