import type { StyleProp, ViewStyle } from 'react-native';
import { Motion } from './Motion';
import { useColors } from './theme';

export interface SpinnerProps {
  size?: number;
  color?: string;
  style?: StyleProp<ViewStyle>;
}

/** Something is on its way. It stands in the middle of the room it is given. */
export function Spinner({ size = 28, color, style }: SpinnerProps) {
  const colors = useColors();
  const ring: ViewStyle = {
    width: size,
    height: size,
    margin: 'auto',
    borderRadius: size / 2,
    borderWidth: Math.max(2, size / 10),
    borderColor: 'rgba(160,140,170,.25)',
    borderTopColor: color ?? colors.active,
  };
  return <Motion motion="spin" accessibilityRole="progressbar" style={[ring, style]} />;
}
