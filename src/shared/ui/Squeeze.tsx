import type { ViewStyle } from 'react-native';
import { Pressable, StyleSheet } from 'react-native';
import type { SqueezeProps } from './Squeeze.types';

/** A button that gives way under the finger. */
export function Squeeze({ style, ...rest }: SqueezeProps) {
  return (
    <Pressable
      accessibilityRole="button"
      {...rest}
      style={({ pressed }) => [styles.still, style, pressed && styles.pressed]}
    />
  );
}

const styles = StyleSheet.create({
  still: {
    userSelect: 'none',
    transitionProperty: 'transform, opacity',
    transitionDuration: '150ms',
  } as ViewStyle,
  pressed: {
    transform: [{ scale: 0.97 }],
    opacity: 0.85,
    transitionDuration: '80ms',
  } as ViewStyle,
});
