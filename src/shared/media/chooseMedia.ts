import type { Media as Chosen, PickOptions, Picked } from '../../platform/media.types';
import { pickMedia, takePhoto } from '../../platform/media';
import { Main } from '../words/common';
import { showToast } from '../ui/Toast';
import { textsNow } from '../words/texts';
import { Media } from './texts';

const longest = 240;

/** A photo, or a video where asked for; null when there is none, which the member then knows. */
export async function chooseMedia(options?: PickOptions): Promise<Chosen | null> {
  return accept(await pickMedia(options));
}

/** A photo fresh from the camera. */
export async function photograph(crop?: PickOptions['crop']): Promise<Chosen | null> {
  return accept(await takePhoto(crop));
}

function accept(picked: Picked): Chosen | null {
  if (picked.outcome === 'picked') {
    if ((picked.media.seconds ?? 0) <= longest) return picked.media;
    showToast(textsNow(Media).tooLong, 'long');
  }
  if (picked.outcome === 'refused') showToast(textsNow(Media).cameraRefused, 'long');
  if (picked.outcome === 'failed') showToast(textsNow(Main).unableToSend);
  return null;
}
