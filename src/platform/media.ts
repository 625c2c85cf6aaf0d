import { blobFile } from './blobFile';
import type { LocalFile } from './files.types';
import { formFile } from './files';
import { ownName, typeByName } from './mediaType';
import { sizeAfter } from './sizeAfter';
import type { Crop, Media, PhotoEdit, PickOptions, Picked } from './media.types';

/** In seconds. Only iPhones have such a limit. */
export const longestVideo = Infinity;

/**
 * A photo, or a video where asked for, from the member's library. All pickers call `onChosen` as soon as
 * the member may be back in the app, though the file is still to be read.
 */
export function pickMedia(onChosen: () => void, { videos }: PickOptions = {}): Promise<Picked> {
  return choose(onChosen, videos ? 'image/*,video/*' : 'image/*');
}

/**
 * What was chosen or taken while Android had ended the app behind the camera or the library; once.
 * A browser keeps the page.
 */
export async function takeLeftBehind(): Promise<Media | null> {
  return null;
}

/** Any file of this media type. */
export function pickDocument(onChosen: () => void, type: string): Promise<Picked> {
  return choose(onChosen, type);
}

/** A fresh photo; a computer offers its files instead of a camera. */
export function takePhoto(onChosen: () => void, _crop?: Crop): Promise<Picked> {
  return choose(onChosen, 'image/*', 'user');
}

/** A copy of what is seen on it; null when the photo can't be read. */
export async function editPhoto(photo: LocalFile, edit: PhotoEdit): Promise<Media | null> {
  const picture = await createImageBitmap(await formFile(photo)).catch(() => null);
  if (!picture) return null;
  const { x, y, width, height } = edit.crop ?? { x: 0, y: 0, ...sizes(picture) };
  const canvas = Object.assign(document.createElement('canvas'), sizeAfter(edit, width, height));
  const pencil = canvas.getContext('2d');
  // Else a large photo comes out jagged.
  if (pencil) pencil.imageSmoothingQuality = 'high';
  pencil?.drawImage(picture, x, y, width, height, 0, 0, canvas.width, canvas.height);
  picture.close();
  const format = /png|webp/.test(photo.type) ? photo.type : 'image/jpeg';
  const content = await new Promise<Blob | null>((tell) => canvas.toBlob(tell, format, 0.9));
  return content && { ...blobFile(content, photo.name), ...sizes(canvas) };
}

/** A smaller copy, `onProgress` going from 0 to 1; null when the video can't be read. */
export async function compressVideo(
  video: LocalFile,
  onProgress: (done: number) => void,
): Promise<LocalFile | null> {
  // A browser has nothing to compress it with.
  onProgress(1);
  return video;
}

async function choose(onChosen: () => void, accept: string, capture?: 'user'): Promise<Picked> {
  const input = document.createElement('input');
  Object.assign(input, { type: 'file', accept });
  // Phones open their camera wherever this is set, be it to nothing.
  if (capture) input.capture = capture;
  const file = await new Promise<File | undefined>((resolve) => {
    input.onchange = () => resolve(input.files?.[0]);
    input.oncancel = () => resolve(undefined);
    input.click();
  });
  if (!file) return { outcome: 'cancelled' };
  onChosen();
  // Some browsers know no type for what phones film.
  const content = file.type ? file : file.slice(0, file.size, typeByName(file.name));
  const chosen = blobFile(content, ownName(file.name));
  const measures = await measure(chosen);
  // Computers offer any file as a photo.
  if (accept.startsWith('image/') && !measures.width) return { outcome: 'failed' };
  return { outcome: 'picked', media: { ...chosen, ...measures } };
}

type Measures = Pick<Media, 'width' | 'height' | 'seconds'>;

async function measure({ uri, type }: LocalFile): Promise<Measures> {
  if (type.startsWith('image/')) {
    const image = new Image();
    image.src = uri;
    await image.decode().catch(() => {});
    return { width: image.naturalWidth, height: image.naturalHeight };
  }
  if (!type.startsWith('video/')) return { width: 0, height: 0 };
  const video = document.createElement('video');
  await new Promise((resolve) => {
    video.onloadedmetadata = video.onerror = resolve;
    // A phone that saves power may never say.
    setTimeout(resolve, 20_000);
    video.src = uri;
  });
  // A video straight from a recorder doesn't know its length.
  const seconds = Number.isFinite(video.duration) ? video.duration : undefined;
  return { width: video.videoWidth, height: video.videoHeight, seconds };
}

function sizes({ width, height }: { width: number; height: number }) {
  return { width, height };
}
