import { StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import type { SwipeProps } from './Swipe.types';

/** Turns to the next or the last page by a swipe. */
export function Swipe({ onSwipe, children }: SwipeProps) {
  const pan = Gesture.Pan()
    .runOnJS(true)
    .activeOffsetX([-40, 40])
    .failOffsetY([-20, 20])
    .onEnd(({ translationX }) => {
      if (Math.abs(translationX) > 60) onSwipe(translationX < 0 ? 1 : -1);
    });
  return (
    <GestureDetector gesture={pan}>
      <View style={styles.fill}>{children}</View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
