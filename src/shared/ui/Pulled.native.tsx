import { View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import type { PulledProps } from './Pulled.types';

export function Pulled({ onGrab, onPull, onDone, onLost, disabled, ...rest }: PulledProps) {
  const pull = Gesture.Pan()
    .runOnJS(true)
    .enabled(!disabled)
    // Sideways it is faster than the pages below it, up and down the list is.
    .activeOffsetX([-5, 5])
    .failOffsetY([-8, 8])
    .onStart(({ x }) => onGrab(x))
    .onUpdate(({ x }) => onPull(x))
    .onEnd((_, whole) => (whole ? onDone() : onLost()));
  const tap = Gesture.Tap()
    .runOnJS(true)
    .enabled(!disabled)
    .onEnd(({ x }, whole) => {
      if (!whole) return;
      onGrab(x);
      onDone();
    });
  return (
    <GestureDetector gesture={Gesture.Race(pull, tap)}>
      {/* What lies below isn't pressed along. */}
      <View {...rest} collapsable={false} onStartShouldSetResponder={() => !disabled} />
    </GestureDetector>
  );
}
