import { askForCamera } from '../../platform/permissions';
import { pushScreen } from '../open/navigation';
import { Main } from '../words/common';
import { showToast } from '../ui/Toast';
import { textsNow } from '../words/texts';

/** Opens the camera for a new story; false, with a word, while the member keeps it closed. */
export async function openStoryCamera(): Promise<boolean> {
  const allowed = (await askForCamera()) || (await askForCamera());
  if (allowed) pushScreen('PhotoTake', { createStory: true });
  else showToast(textsNow(Main).permissionStory);
  return allowed;
}
