import { Image } from 'expo-image';
import { useState } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import type { ZoomedPhotoProps } from './ZoomedPhoto.types';
import { enough, largest, withinEdges } from './ZoomedPhoto.types';

const still = { x: 0, y: 0, scale: 1 };

export function ZoomedPhoto({ source, onZoom, onAway }: ZoomedPhotoProps) {
  const [zoomed, setZoomed] = useState(false);
  const { width, height } = useWindowDimensions();
  const photo = useSharedValue({ width, height });
  const at = useSharedValue(still);
  const look = useAnimatedStyle(() => {
    const { x, y, scale } = at.get();
    return { transform: [{ translateX: x }, { translateY: y }, { scale }] };
  });

  const tellZoom = (now: boolean) => {
    setZoomed(now);
    onZoom(now);
  };
  const place = (next: typeof still) => {
    'worklet';
    const isLarge = next.scale > 1;
    at.set(isLarge ? { ...next, ...withinEdges(next, { width, height }, photo.get()) } : next);
  };
  const settle = (scale: number) => {
    'worklet';
    at.set(withTiming({ ...still, scale }));
    scheduleOnRN(tellZoom, scale > 1);
  };

  // Step by step: a finger more or less, and the others go on from where the photo is.
  const pinch = Gesture.Pinch()
    .onChange(({ scaleChange }) => {
      const scale = Math.min(largest, Math.max(1, at.get().scale * scaleChange));
      place({ ...at.get(), scale });
    })
    .onEnd(() => {
      if (at.get().scale < 1.05) settle(1);
      else scheduleOnRN(tellZoom, true);
    });
  const pan = Gesture.Pan()
    .onChange(({ changeX, changeY }) => {
      const { x, y, scale } = at.get();
      place({ x: scale > 1 ? x + changeX : x, y: y + changeY, scale });
    })
    .onEnd(() => {
      if (at.get().scale > 1) return;
      if (at.get().y > enough) scheduleOnRN(onAway);
      else settle(1);
    });
  // Across, the pages take the finger as long as the photo fits the screen.
  if (zoomed) pan.minDistance(4);
  else pan.activeOffsetY([-12, 12]);
  const twice = Gesture.Tap()
    .maxDistance(12)
    .numberOfTaps(2)
    .onEnd(() => settle(at.get().scale > 1 ? 1 : 2.5));

  return (
    <GestureDetector gesture={Gesture.Simultaneous(pinch, pan, twice)}>
      <Animated.View style={[styles.area, look]}>
        <Image
          source={source}
          contentFit="contain"
          alt=""
          onLoad={({ source: { width, height } }) => photo.set({ width, height })}
          style={styles.photo}
        />
      </Animated.View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({
  area: { flex: 1, justifyContent: 'center' },
  photo: { width: '100%', height: '100%' },
});
