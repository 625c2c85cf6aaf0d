import type { ViewStyle } from 'react-native';
import { Pressable, StyleSheet } from 'react-native';
import { KeptTouch } from './KeptTouch';
import { Reach } from './Reach';
import type { SqueezeProps } from './Squeeze.types';
import { pressable } from './Touchable';

/** A button that gives way under the finger. */
export function Squeeze({ style, children, ...rest }: SqueezeProps) {
  return (
    <Pressable
      accessibilityRole="button"
      {...pressable(rest)}
      style={({ pressed }) => [styles.still, style, pressed && styles.pressed]}
    >
      {rest.hitSlop != null && <Reach slop={rest.hitSlop} />}
      {children}
      {rest.disabled && <KeptTouch />}
    </Pressable>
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
