import { StyleSheet } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import type { DraggedProps } from './Dragged.types';
import { far, held } from './Dragged.types';

export function Dragged({ onHeld, onThrown, disabled, free, children }: DraggedProps) {
  const by = useSharedValue(0);
  const look = useAnimatedStyle(() => {
    const { x, turn } = held(by.get(), free);
    return { transform: [{ translateX: x }, { rotate: `${turn}deg` }] };
  });
  const pull = Gesture.Pan()
    .enabled(!disabled)
    .activeOffsetX([-8, 8])
    .failOffsetY([-12, 12])
    .onStart(() => scheduleOnRN(onHeld, true))
    .onUpdate(({ translationX }) => by.set(translationX))
    .onEnd(({ translationX }, whole) => {
      if (whole && Math.abs(translationX) > far) scheduleOnRN(onThrown, translationX < 0 ? 1 : -1);
    })
    .onFinalize(() => {
      by.set(withTiming(0));
      scheduleOnRN(onHeld, false);
    });
  return (
    <GestureDetector gesture={pull}>
      <Animated.View style={[styles.fill, look]}>{children}</Animated.View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
