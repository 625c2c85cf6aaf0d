// eslint-disable-next-line no-restricted-imports
import * as ReactNative from 'react-native';
import type { PlainTexts, PlainViews, UsePresses } from './plain.types';

interface Untold {
  /** Missing once React Native takes them back. */
  unstable_NativeView?: PlainViews;
  unstable_NativeText?: PlainTexts;
  usePressability: UsePresses;
}

/** What its types don't tell of. */
const untold = ReactNative as unknown as Untold;

/**
 * What React Native makes its `View`, `Text` and `Pressable` of. Those weigh in rows of long lists,
 * which have dozens of them. A plain view stands in no text, and a plain text holds words alone.
 */
export const PlainView: PlainViews = untold.unstable_NativeView ?? ReactNative.View;
export const PlainText: PlainTexts = untold.unstable_NativeText ?? ReactNative.Text;
export const { usePressability: usePresses } = untold;
