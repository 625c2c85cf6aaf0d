import type { ViewProps, ViewStyle } from 'react-native';
import { View } from 'react-native';

/** Blurs what lies behind it. Only for what stands still: under a moving list it stutters. */
export function Blur({ style, ...rest }: ViewProps) {
  return <View {...rest} style={[{ backdropFilter: 'blur(10px)' } as ViewStyle, style]} />;
}
