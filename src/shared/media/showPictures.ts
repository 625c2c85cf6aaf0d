import { CommonActions } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { navigationRef, pushScreen } from '../open/navigation';

export interface ShownPictures {
  sources: readonly string[];
  /** The one to open on. */
  start: number;
  /** Below the picture in sight. */
  footer?: (place: number) => ReactNode;
}

/** Opens pictures at full size, above whatever is on screen. */
export function showPictures(
  sources: readonly string[],
  { start = 0, footer }: Partial<Omit<ShownPictures, 'sources'>> = {},
): void {
  pushScreen('Pictures', { sources, start, footer });
}

/** For what stands below the pictures and leads elsewhere. */
export function closePictures(): void {
  const open = navigationRef.getRootState()?.routes.findLast(({ name }) => name === 'Pictures');
  if (open) navigationRef.dispatch({ ...CommonActions.goBack(), source: open.key });
}
