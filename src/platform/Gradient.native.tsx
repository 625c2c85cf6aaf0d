import { LinearGradient } from 'expo-linear-gradient';
import type { GradientProps } from './Gradient.types';

export function Gradient({ colors, angle = 180, ...rest }: GradientProps) {
  const right = Math.sin((angle * Math.PI) / 180);
  const down = -Math.cos((angle * Math.PI) / 180);
  // As far from the middle as it takes to reach the corners.
  const reach = (Math.abs(right) + Math.abs(down)) / 2;
  const point = (side: number) => ({
    x: 0.5 + side * reach * right,
    y: 0.5 + side * reach * down,
  });
  return <LinearGradient {...rest} colors={colors} start={point(-1)} end={point(1)} />;
}
