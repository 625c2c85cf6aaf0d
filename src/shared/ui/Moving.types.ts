import type { ViewProps } from 'react-native';

export interface MovingProps extends ViewProps {
  /** Milliseconds that a change of opacity, transform or size takes. 0: at once. */
  over: number;
  /** `springy` arrives fast and settles; `even` keeps its pace. */
  pace?: Pace;
}

export type Pace = keyof typeof paces;

export const paces = {
  soft: [0.42, 0, 0.58, 1],
  springy: [0.3, 0.1, 0.2, 1],
  even: [0, 0, 1, 1],
} as const;
