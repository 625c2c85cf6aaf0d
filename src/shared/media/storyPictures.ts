import { getMediaURL, videoFolder } from '../net/medias';
import type { Highlight } from '../state/stories';

/** A story's `photo` names a picture, or is the address of a video's folder. */
export function isFilm(photo: string): boolean {
  return /^https?:/.test(photo);
}

/** What stands for a story where it is drawn small: its picture, or a still of its video. */
export function storyPicture(photo: string): string {
  return isFilm(photo) ? videoFolder.still(photo) : getMediaURL('contents/stories/medias/', photo);
}

export function highlightCover({
  cover,
  isExternalCover,
}: Pick<Highlight, 'cover' | 'isExternalCover'>): string {
  return isExternalCover
    ? getMediaURL('contents/stories/profile/medias_cover/', cover)
    : storyPicture(cover);
}
