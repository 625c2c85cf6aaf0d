import type { ViewProps, ViewStyle } from 'react-native';
import { View } from 'react-native';

export const blurs: boolean = CSS.supports('backdrop-filter', 'blur(10px)');

/** Blurs what lies behind it. Only for what stands still: under a moving list it stutters. */
export function Blur({ style, ...rest }: ViewProps) {
  return <View {...rest} style={[{ backdropFilter: 'blur(10px)' } as ViewStyle, style]} />;
}
