import type { ViewProps, ViewStyle } from 'react-native';
import { StyleSheet, View } from 'react-native';

/** As high as what it holds, which scrolls where there is less room. */
export function Overflow({ style, ...rest }: ViewProps) {
  return <View {...rest} style={[styles.overflow, style]} />;
}

const styles = StyleSheet.create({ overflow: { flexShrink: 1, overflowY: 'auto' } as ViewStyle });
