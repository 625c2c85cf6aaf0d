import { createContext, use } from 'react';
import { StyleSheet, View, useWindowDimensions } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import type { SharedValue } from 'react-native-reanimated';
import Animated, { useAnimatedStyle, useSharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { Motion } from '../../shared/ui/Motion';
import type { HolderProps, LayerKind, Spot } from '../StoryLayers';
import { holding } from '../StoryLayers';
import { PageScale } from '../StoryPage';
import type { BoardProps } from './Board.types';
import { isOverBin, sizeWithin, withinPage } from './Board.types';

/** The layer touched last, where it is now: two fingers needn't both find it. */
interface Touched {
  kind: LayerKind;
  id: number;
  spot: Spot;
  pageScale: number;
  /** A finger lies on it. */
  isTaken: boolean;
}

interface Fingers {
  touched: SharedValue<Touched | null>;
  /** How many gestures go on. */
  gestures: SharedValue<number>;
}

const FingersContext = createContext<Fingers | null>(null);

export function Board({ film, onMove, onPlace, children }: BoardProps) {
  const { width } = useWindowDimensions();
  const touched = useSharedValue<Touched | null>(null);
  const state = useSharedValue<'rests' | 'moves' | 'over'>('rests');
  const gestures = useSharedValue(0);

  const enter = (next: 'rests' | 'moves' | 'over') => {
    'worklet';
    if (state.get() === next) return;
    state.set(next);
    scheduleOnRN(onMove, next);
  };
  const place = (change: (spot: Spot, now: Touched) => Spot) => {
    'worklet';
    const now = touched.get();
    if (now) touched.set({ ...now, spot: change(now.spot, now) });
  };
  const start = () => {
    'worklet';
    gestures.set(gestures.get() + 1);
  };
  const end = () => {
    'worklet';
    gestures.set(gestures.get() - 1);
    if (gestures.get() > 0) return;
    const now = touched.get();
    if (now && state.get() !== 'rests') {
      const spot = withinPage(now.spot, now.kind, film);
      touched.set({ ...now, spot });
      scheduleOnRN(onPlace, now.kind, now.id, state.get() === 'over' ? null : spot);
    }
    enter('rests');
  };

  const pan = Gesture.Pan()
    .minDistance(4)
    .onTouchesDown(({ numberOfTouches }) => {
      const now = touched.get();
      // Said before the layer, if there is one below the finger, says that it is touched.
      if (now && numberOfTouches === 1) touched.set({ ...now, isTaken: false });
    })
    .onStart(start)
    .onChange(({ changeX, changeY, x: fingerX, y: fingerY }) => {
      if (!touched.get()?.isTaken) return;
      place(({ x, y, scale }, { pageScale }) => ({
        x: x + changeX / pageScale,
        y: y + changeY / pageScale,
        scale,
      }));
      enter(isOverBin(fingerX - width / 2, fingerY) ? 'over' : 'moves');
    })
    .onEnd(end);
  const pinch = Gesture.Pinch()
    .onStart(start)
    .onChange(({ scaleChange }) => {
      if (!touched.get()) return;
      place((spot) => ({ ...spot, scale: sizeWithin(spot.scale * scaleChange) }));
      if (state.get() === 'rests') enter('moves');
    })
    .onEnd(end);

  return (
    <GestureDetector gesture={Gesture.Simultaneous(pan, pinch)}>
      <View collapsable={false} style={StyleSheet.absoluteFill}>
        <FingersContext value={{ touched, gestures }}>{children}</FingersContext>
      </View>
    </GestureDetector>
  );
}

export function Movable({ kind, id, spot, style, children }: HolderProps) {
  const { touched, gestures } = use(FingersContext)!;
  const pageScale = use(PageScale);
  const look = useAnimatedStyle(() => {
    const now = touched.get();
    const { x, y, scale } = now?.kind === kind && now.id === id ? now.spot : spot;
    return { transform: [{ translateX: x }, { translateY: y }, { scale }] };
  });
  return (
    <Animated.View
      onTouchStart={() => {
        if (gestures.get() === 0) touched.set({ kind, id, spot, pageScale, isTaken: true });
      }}
      style={[holding, styles.layer, style, look]}
    >
      <Motion motion="grow">{children}</Motion>
    </Animated.View>
  );
}

const styles = StyleSheet.create({ layer: { pointerEvents: 'auto' } });
