import type { ViewProps } from 'react-native';

export interface GliderProps extends ViewProps {
  /** By which the steps name it. */
  id: string;
  /** Where it stands when it appears, in cells. */
  at: { X: number; Y: number };
}

export const moved = (X: number, Y: number) => `translate(${X * 100}%, ${Y * 100}%)`;
