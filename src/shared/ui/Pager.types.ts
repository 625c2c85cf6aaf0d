import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface PagerProps {
  page: number;
  /** A swipe has brought another page. */
  onChange: (page: number) => void;
  /** One element a page; each is first drawn when it comes into sight. */
  children: ReactNode;
  /** false: only the tabs and buttons change the page. */
  swipe?: boolean;
  style?: StyleProp<ViewStyle>;
}
