import type { ReactNode } from 'react';
import { sharedValue } from '../basics/sharedValue';

export interface ShownPictures {
  sources: readonly string[];
  /** The one to open on. */
  start: number;
  /** Below the picture in sight. */
  footer?: (place: number) => ReactNode;
}

/** What the viewer shows; nothing while it is empty. */
export const shownPictures = sharedValue<readonly ShownPictures[]>([]);

/** Opens pictures at full size, above whatever is on screen. */
export function showPictures(
  sources: readonly string[],
  { start = 0, footer }: Partial<Omit<ShownPictures, 'sources'>> = {},
): void {
  shownPictures.set([{ sources, start, footer }]);
}

export function closePictures(): void {
  shownPictures.set([]);
}
