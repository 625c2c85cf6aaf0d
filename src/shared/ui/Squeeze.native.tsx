import { useState } from 'react';
import { Pressable } from 'react-native';
import Animated from 'react-native-reanimated';
import { wantsCalm } from '../../platform/reducedMotion';
import type { SqueezeProps } from './Squeeze.types';
import { KeptTouch } from './KeptTouch';
import { pressable, toldOn } from './Touchable';

const Pressed = Animated.createAnimatedComponent(Pressable);

export function Squeeze({ style, onPressIn, onPressOut, children, ...rest }: SqueezeProps) {
  const [pressed, setPressed] = useState(false);
  return (
    <Pressed
      accessibilityRole="button"
      accessibilityState={toldOn(rest)}
      unstable_pressDelay={25}
      {...pressable(rest)}
      onPressIn={(event) => {
        setPressed(true);
        onPressIn?.(event);
      }}
      onPressOut={(event) => {
        setPressed(false);
        onPressOut?.(event);
      }}
      style={[
        { opacity: 1, transform: [{ scale: 1 }] },
        style,
        pressed && { opacity: 0.85, transform: [{ scale: 0.97 }] },
        {
          transitionProperty: wantsCalm() ? 'opacity' : ['transform', 'opacity'],
          transitionDuration: pressed ? 80 : 150,
        },
      ]}
    >
      {children}
      {rest.disabled && <KeptTouch />}
    </Pressed>
  );
}
