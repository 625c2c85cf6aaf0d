import { LinearGradient } from 'expo-linear-gradient';
import { processColor } from 'react-native';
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
  const drawn = colors.map((color, place) =>
    color === 'transparent' ? clear(colors[place - 1] ?? colors[place + 1]!) : color,
  ) as [string, string];
  return <LinearGradient {...rest} colors={drawn} start={point(-1)} end={point(1)} />;
}

/** On the way to a transparent black an iPhone would pass through grey. */
function clear(color: string): string {
  const tone = processColor(color) as number;
  return `rgba(${[tone >> 16, tone >> 8, tone].map((part) => part & 255).join()},0)`;
}
