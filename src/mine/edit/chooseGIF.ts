import type { LocalFile } from '../../platform/files';
import { glimpse } from '../../platform/files';
import { pickDocument } from '../../platform/media';
import { whileReading } from '../../shared/media/reading';
import { showToast } from '../../shared/ui/Toast';
import { Main } from '../../shared/words/common';
import { textsNow } from '../../shared/words/texts';
import { ProfileEdit } from './texts';

const heaviest = 2_500_000;

/** A moving picture, which is sent as it is; null when there is none, which the member then knows. */
export const chooseGIF = () => whileReading(pickGIF);

async function pickGIF(onChosen: () => void): Promise<LocalFile | null> {
  const picked = await pickDocument(onChosen, 'image/gif');
  if (picked.outcome === 'cancelled') return null;
  const file = picked.outcome === 'picked' ? picked.media : null;
  const seen = file && (await glimpse(file));
  const { heavyGIF, notGIF } = textsNow(ProfileEdit);
  if (!seen) showToast(textsNow(Main).unableToSend);
  else if (seen.size > heaviest) showToast(heavyGIF, 'long');
  else if (!seen.start.startsWith('GIF')) showToast(notGIF, 'long');
  else return { ...file, type: 'image/gif' };
  return null;
}
