import type { ViewProps } from 'react-native';

export interface MotionProps extends ViewProps {
  /**
   * Again and again: `pulse` for what is to come, `spin` for what is being done, `shake` for what
   * is about to show itself. Once, as it appears: `fade`, `drop` from above, `rise` from below,
   * `grow` from the middle, `fill` from the left edge, `ring` like a bell.
   */
  motion: 'pulse' | 'spin' | 'shake' | 'ring' | 'fade' | 'drop' | 'rise' | 'grow' | 'fill';
}
