import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

/** Each `x` is measured from the left edge. */
export interface PulledProps {
  onGrab: (x: number) => void;
  onPull: (x: number) => void;
  onDone: () => void;
  /** The finger scrolls the page instead. */
  onLost: () => void;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}
