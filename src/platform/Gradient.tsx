import type { ViewStyle } from 'react-native';
import { View } from 'react-native';
import type { GradientProps } from './Gradient.types';

/** A view whose ground goes from one colour to the next. */
export function Gradient({ colors, angle = 180, style, ...rest }: GradientProps) {
  const ground = { backgroundImage: `linear-gradient(${angle}deg, ${colors.join(', ')})` };
  return <View {...rest} style={[ground as ViewStyle, style]} />;
}
