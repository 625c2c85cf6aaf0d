import { changedCopy, glimpse } from './files';
import type { LocalFile } from './files.types';
import { withoutNotes } from './filmNotes';
import { editPhoto } from './media';
import { pictureBy } from './mediaType';

/**
 * What may leave the device in the place of a file. Photos and films tell where they were taken: of a
 * photo others get what is seen on it, of a film all but its notes. null when it can't be read.
 */
export async function copyForOthers(file: LocalFile): Promise<LocalFile | null> {
  const { type, name } = file;
  // A photo may be called anything.
  const picture = pictureBy((await glimpse(file))?.start ?? '');
  // Neither has room for a place.
  if (picture === 'gif' || (!picture && type.startsWith('audio'))) return file;
  if (!picture && type.startsWith('video')) return changedCopy(file, withoutNotes);
  // It fills a phone's screen and can be looked at closer; more would take a slow line minutes. What
  // a phone shows stays as sharp as it is, and the text of a long page can be read.
  const photo = await editPhoto(file, { area: 2560 * 1920 });
  return photo && { ...photo, name: name.replace(/\.(heic|heif|avif|bmp|gif|tiff?)$/i, '.jpg') };
}
