import type { ReactNode } from 'react';
import { createContext, useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { page } from './page';

/** How much larger than in its own points the page is shown. */
export const PageScale = createContext(1);

/** What fills the page: the picture or video. */
export function PageGround({ children }: { children: ReactNode }) {
  const [scale, measure] = usePageScale();
  const size = { width: page.width * scale, height: page.height * scale };
  return (
    <View onLayout={measure} style={styles.room}>
      {scale > 0 && <View style={[styles.ground, size]}>{children}</View>}
    </View>
  );
}

/** What lies over it, measured in the page's own points. */
export function PageLayers({ children }: { children: ReactNode }) {
  const [scale, measure] = usePageScale();
  return (
    <View onLayout={measure} style={styles.room}>
      {scale > 0 && (
        <View style={[styles.page, { transform: [{ scale }] }]}>
          <PageScale value={scale}>{children}</PageScale>
        </View>
      )}
    </View>
  );
}

function usePageScale(): [scale: number, measure: (event: LayoutChangeEvent) => void] {
  const [scale, setScale] = useState(0);
  return [
    scale,
    ({ nativeEvent: { layout } }) =>
      setScale(Math.min(layout.width / page.width, layout.height / page.height)),
  ];
}

/** How far the page's edges stand from those of the screen, in whose middle it lies. */
export function usePageEdges(): { x: number; y: number } {
  const now = useWindowDimensions();
  const [{ width, height }, setWhole] = useState(now);
  // A browser's keyboard makes the window lower, and the page no smaller.
  if (now.width !== width || now.height > height) setWhole(now);
  const scale = Math.min(width / page.width, height / page.height);
  return { x: (width - page.width * scale) / 2, y: (height - page.height * scale) / 2 };
}

const styles = StyleSheet.create({
  room: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'box-none',
  },
  ground: { borderRadius: 15, overflow: 'hidden', pointerEvents: 'none' },
  page: { ...page, flexShrink: 0, pointerEvents: 'box-none' },
});
