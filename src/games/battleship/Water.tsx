import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { side } from './fleet';

interface WaterProps {
  /** Of a square. */
  size: number;
  children: ReactNode;
}

const lines = Array.from({ length: side - 1 }, (_, place) => place + 1);

/** The ten by ten squares; what swims on them is placed from the upper left. */
export function Water({ size, children }: WaterProps) {
  return (
    <View style={[styles.water, { width: size * side, height: size * side }]}>
      <View aria-hidden style={StyleSheet.absoluteFill}>
        {lines.map((line) => (
          <View key={line} style={[styles.across, { top: line * size }]} />
        ))}
        {lines.map((line) => (
          <View key={line} style={[styles.down, { left: line * size }]} />
        ))}
      </View>
      {children}
    </View>
  );
}

const line = { position: 'absolute', backgroundColor: 'rgba(255,255,255,.16)' } as const;
const styles = StyleSheet.create({
  water: {
    borderRadius: 7,
    backgroundColor: 'rgba(0,30,80,.3)',
    boxShadow: '0px 0px 0px 2px rgba(255,255,255,.2)',
  },
  across: { ...line, left: 0, right: 0, height: 1 },
  down: { ...line, top: 0, bottom: 0, width: 1 },
});
