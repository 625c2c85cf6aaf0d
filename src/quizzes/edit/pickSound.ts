import { pickDocument } from '../../platform/media';
import type { Clip } from '../../platform/recording';
import { openSound } from '../../platform/sound';
import { whileReading } from '../../shared/media/reading';
import { showToast } from '../../shared/ui/Toast';
import { Main } from '../../shared/words/common';
import { textsNow } from '../../shared/words/texts';

/** A song that lies on the phone; null when there is none, which the member then knows. */
export const pickSound = () => whileReading(readSound);

async function readSound(onChosen: () => void): Promise<Clip | null> {
  const picked = await pickDocument(onChosen, 'audio/*');
  if (picked.outcome === 'cancelled') return null;
  if (picked.outcome === 'picked') {
    const { uri, name, type } = picked.media;
    const sound = openSound(uri);
    // A phone that saves power may never load it.
    setTimeout(() => sound.release(), 20_000);
    const seconds = await sound.loaded;
    sound.release();
    if (seconds !== null) {
      // Pickers have many names for what can be heard.
      const known = type.startsWith('audio/') ? type : 'audio/mpeg';
      return { uri, name, type: known, milliseconds: seconds * 1000 };
    }
  }
  showToast(textsNow(Main).unableToSend);
  return null;
}
