import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { Photo } from '../ui/Photo';
import type { ZoomedPhotoProps } from './ZoomedPhoto.types';

const most = 5;
const enough = 110;

export function ZoomedPhoto({ source, onZoom, onAway }: ZoomedPhotoProps) {
  const [zoomed, setZoomed] = useState(false);
  const scale = useSharedValue(1);
  const x = useSharedValue(0);
  const y = useSharedValue(0);
  const start = useSharedValue({ scale: 1, x: 0, y: 0 });
  const look = useAnimatedStyle(() => ({
    transform: [{ translateX: x.get() }, { translateY: y.get() }, { scale: scale.get() }],
  }));

  const tellZoom = (now: boolean) => {
    setZoomed(now);
    onZoom(now);
  };
  const settle = (to: number) => {
    'worklet';
    scale.set(withTiming(to));
    x.set(withTiming(0));
    y.set(withTiming(0));
    scheduleOnRN(tellZoom, to > 1);
  };
  const hold = () => {
    'worklet';
    start.set({ scale: scale.get(), x: x.get(), y: y.get() });
  };

  const pinch = Gesture.Pinch()
    .onStart(hold)
    .onUpdate((event) => {
      scale.set(Math.min(most, Math.max(1, start.get().scale * event.scale)));
    })
    .onEnd(() => {
      if (scale.get() < 1.05) settle(1);
      else scheduleOnRN(tellZoom, true);
    });
  const pan = Gesture.Pan()
    .onStart(hold)
    .onUpdate((event) => {
      y.set(start.get().y + event.translationY);
      if (scale.get() > 1) x.set(start.get().x + event.translationX);
    })
    .onEnd(() => {
      if (scale.get() > 1) return;
      if (y.get() > enough) scheduleOnRN(onAway);
      else settle(1);
    });
  // Across, the pages take the finger as long as the photo fits the screen.
  if (!zoomed) pan.activeOffsetY([-12, 12]);
  const twice = Gesture.Tap()
    .numberOfTaps(2)
    .onEnd(() => settle(scale.get() > 1 ? 1 : 2.5));

  return (
    <GestureDetector gesture={Gesture.Simultaneous(pinch, pan, twice)}>
      <Animated.View style={[styles.area, look]}>
        <Photo source={source} fit="contain" style={styles.photo} />
      </Animated.View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({
  area: { flex: 1, justifyContent: 'center' },
  photo: { width: '100%', height: '100%' },
});
