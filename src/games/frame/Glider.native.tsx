import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { useSignal } from '../../shared/basics/signal';
import type { GliderProps } from './Glider.types';
import { fieldSteps } from './steps';

export function Glider({ id, at, style, ...rest }: GliderProps) {
  const x = useSharedValue(at.X);
  const y = useSharedValue(at.Y);
  const look = useAnimatedStyle(() => ({
    transform: [{ translateX: `${x.get() * 100}%` }, { translateY: `${y.get() * 100}%` }],
  }));
  useSignal(fieldSteps, ({ over, places }) => {
    const place = places[id];
    if (!place) return;
    const pace = { duration: over, easing: Easing.linear };
    x.set(withTiming(place.X, pace));
    y.set(withTiming(place.Y, pace));
  });
  return <Animated.View {...rest} style={[style, look]} />;
}
