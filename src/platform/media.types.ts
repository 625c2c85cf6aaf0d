import type { LocalFile } from './files.types';

export interface Media extends LocalFile {
  /** In pixels; 0 for what has no picture. */
  width: number;
  height: number;
  /** How long a video is, where that is known. */
  seconds?: number;
}

/** `refused`: the member doesn't let the app use the camera. */
export type Picked =
  { outcome: 'picked'; media: Media } | { outcome: 'cancelled' | 'refused' | 'failed' };

export interface PickOptions {
  /** Videos too, of four minutes at most where the phone can tell. */
  videos?: boolean;
  /** Lets the member cut the photo first, on phones whose cropper can. */
  crop?: Crop;
}

/** `round` draws the circle in which others will see it; the photo stays square. */
export type Crop = 'free' | 'round';

export interface PhotoEdit {
  /** The part to keep, in pixels. */
  crop?: { x: number; y: number; width: number; height: number };
  /** The most that its longer side may measure afterwards. */
  longest?: number;
  /** The most pixels that it may have afterwards. */
  area?: number;
}
