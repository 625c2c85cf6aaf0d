import type { ViewProps } from 'react-native';

export interface MotionProps extends ViewProps {
  /**
   * Again and again: `pulse` for what is to come, `spin` for what is being done. Once, as it
   * appears: `fade`, `drop` from above, `rise` from below, `grow` from the middle,
   * `fill` from the left edge.
   */
  motion: 'pulse' | 'spin' | 'fade' | 'drop' | 'rise' | 'grow' | 'fill';
}
