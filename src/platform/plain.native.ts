import {
  // eslint-disable-next-line no-restricted-imports
  Text,
  unstable_NativeText,
  unstable_NativeView,
  usePressability,
  View,
} from 'react-native';
import type { PlainTexts, PlainViews, UsePresses } from './plain.types';

declare module 'react-native' {
  // Missing from its types, and perhaps one day from itself.
  export const unstable_NativeView: PlainViews | undefined;
  export const unstable_NativeText: PlainTexts | undefined;
  export const usePressability: UsePresses;
}

/**
 * What React Native makes its `View`, `Text` and `Pressable` of. Those weigh in rows of long lists,
 * which have dozens of them. A plain view stands in no text, and a plain text holds words alone.
 */
export const PlainView: PlainViews = unstable_NativeView ?? View;
export const PlainText: PlainTexts = unstable_NativeText ?? Text;
export const usePresses = usePressability;
