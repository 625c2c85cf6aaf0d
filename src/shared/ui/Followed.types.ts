import type { Ref } from 'react';
import type { View, ViewProps } from 'react-native';

/** Where the finger is on the page. */
export type Follow = (x: number, y: number) => void;

export interface FollowedProps extends ViewProps {
  ref?: Ref<View>;
  onDown: Follow;
  onMove: Follow;
  onUp: () => void;
  /** Something else has taken the finger: the page scrolls. */
  onLost: () => void;
  disabled?: boolean;
}
