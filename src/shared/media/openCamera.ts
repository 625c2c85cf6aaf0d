import type { CameraProps } from '../../platform/Camera.types';
import type { Media } from '../../platform/media.types';
import { askForCamera } from '../../platform/permissions';
import { pushScreen } from '../open/navigation';
import { Main } from '../words/common';
import { showToast } from '../ui/Toast';
import { textsNow } from '../words/texts';

/**
 * Opens the camera for one photo, which begins a story unless somebody takes it. False, with a word,
 * while the member keeps the camera closed.
 */
export async function openCamera(
  refused: string,
  onTake?: (photo: Media) => void,
  startsWith?: CameraProps['side'],
): Promise<boolean> {
  const allowed = (await askForCamera()) || (await askForCamera());
  if (allowed) pushScreen('PhotoTake', { onTake, startsWith });
  else showToast(refused);
  return allowed;
}

export function openStoryCamera(): Promise<boolean> {
  return openCamera(textsNow(Main).permissionStory);
}
