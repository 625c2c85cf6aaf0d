import type { ViewProps } from 'react-native';

export interface GradientProps extends ViewProps {
  colors: readonly [string, string, ...string[]];
  /** Where it goes, in degrees clockwise from the top: 180 is down, 90 to the right. */
  angle?: number;
}
