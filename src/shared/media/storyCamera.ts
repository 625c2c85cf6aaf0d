import { Main } from '../words/common';
import { textsNow } from '../words/texts';
import { openCamera } from './openCamera';

export function openForStory(): Promise<boolean> {
  return openCamera(textsNow(Main).permissionStory);
}
