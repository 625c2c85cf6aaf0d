import type { RefObject } from 'react';
import type { View } from 'react-native';

/** On phones `aria-hidden` is enough. */
export function useCovered(_covered: boolean): RefObject<View | null> | undefined {
  return undefined;
}
