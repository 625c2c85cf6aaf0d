import { useLayoutEffect } from 'react';
import type { ViewProps } from 'react-native';
import { StyleSheet, View } from 'react-native';
import {
  useKeyboardHandler,
  useKeyboardState,
  useReanimatedKeyboardAnimation,
} from 'react-native-keyboard-controller';
import Animated, { useAnimatedStyle, useSharedValue } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

export { KeyboardProvider } from 'react-native-keyboard-controller';

/** What stands in it keeps clear of the screen's lower edge; above the keyboard this is enough. */
const gap = 8;

export function KeyboardSpace({ style, ...rest }: ViewProps) {
  const { bottom } = useSafeAreaInsets();
  const keyboard = useKeyboardHeight();
  const covered = Math.max(0, bottom - gap);
  const room = useAnimatedStyle(() => ({ paddingBottom: Math.max(0, keyboard.get() - covered) }));
  return (
    <Animated.View style={[styles.place, room]}>
      <View {...rest} style={style} />
    </Animated.View>
  );
}

export const useKeyboardShown = () => useKeyboardState(({ isVisible }) => isVisible);

/** At every moment of its way up and down. */
function useKeyboardHeight() {
  const { height } = useReanimatedKeyboardAnimation();
  const now = useSharedValue(0);
  // It may be open already.
  useLayoutEffect(() => now.set(-height.get()), [now, height]);
  useKeyboardHandler(
    {
      onMove(event) {
        'worklet';
        now.set(event.height);
      },
      onInteractive(event) {
        'worklet';
        now.set(event.height);
      },
      onEnd(event) {
        'worklet';
        now.set(event.height);
      },
    },
    [now],
  );
  return now;
}

const styles = StyleSheet.create({ place: { flex: 1, pointerEvents: 'box-none' } });
