import { askForCamera, openSettings } from '../../platform/permissions';
import type { ScreenParams } from '../open/names';
import { navigationRef, pushScreen } from '../open/navigation';
import { Main } from '../words/common';
import { ask } from '../ui/Dialog';
import { showToast } from '../ui/Toast';
import { textsNow } from '../words/texts';
import { chooseHere } from './chooseMedia';
import { Media } from './texts';

/**
 * Opens the camera for one photo, which begins a story unless somebody takes it. A member who keeps
 * the camera closed is shown the other ways; false when they take none. `alone`: the microphone may stay
 * closed.
 */
export async function openCamera(
  refused: string,
  photo: ScreenParams['PhotoTake'] = {},
  alone = false,
): Promise<boolean> {
  const allowed = (await askForCamera(alone)) || (await askForCamera(alone));
  // The second of two taps has waited for the member's leave too.
  const isOpen = navigationRef.getCurrentRoute()?.name === 'PhotoTake';
  if (allowed && !isOpen) pushScreen('PhotoTake', photo);
  return allowed || goOnWithout(refused, !photo.onTake);
}

/** To the phone's settings, or to the library where a photo may come from there. */
async function goOnWithout(refused: string, fromLibrary: boolean): Promise<boolean> {
  const texts = textsNow(Media);
  const { cancel } = textsNow(Main);
  const ways = [
    ...(openSettings ? [texts.settings] : []),
    ...(fromLibrary ? [texts.fromLibrary] : []),
  ];
  if (ways.length === 0) {
    showToast(refused);
    return false;
  }
  const question = { icon: 'camera-outline', title: texts.cameraClosed, text: refused } as const;
  const way = ways[await ask({ ...question, buttons: [...ways, cancel] })];
  if (way === texts.settings) openSettings?.();
  const image = way === texts.fromLibrary && (await chooseHere({ videos: true }));
  if (image) pushScreen('StoryCreate', { image, fromLibrary: true });
  return !!image;
}
