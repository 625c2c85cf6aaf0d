import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '../../../shared/ui/Text';

interface HaloProps {
  /** 1: a circle of 150 has room in the middle. */
  scale?: number;
  children: ReactNode;
}

/** Puts somebody in the middle of everything that goes on. */
export function Halo({ scale = 1, children }: HaloProps) {
  return (
    <View style={[styles.place, { width: size * scale, height: size * scale }]}>
      <View style={[styles.stage, { transform: [{ scale }] }]}>
        <View style={[styles.orbit, styles.outer]} />
        <View style={[styles.orbit, styles.glow]} />
        <View style={[styles.orbit, styles.dashes]} />
        {children}
        {stickers.map(({ sign, size: width, turn, ...place }) => (
          <View
            key={sign}
            aria-hidden
            style={[
              styles.sticker,
              place,
              { width, height: width, borderRadius: width / 2, transform: [{ rotate: turn }] },
            ]}
          >
            <Text style={{ fontSize: width * 0.52, lineHeight: width * 0.7 }}>{sign}</Text>
          </View>
        ))}
      </View>
    </View>
  );
}

const size = 300;

const stickers = [
  { sign: '😍', size: 52, turn: '-12deg', left: 17, top: 43 },
  { sign: '🔥', size: 44, turn: '10deg', left: 247, top: 77 },
  { sign: '💬', size: 52, turn: '8deg', left: 231, top: 229 },
  { sign: '🎉', size: 42, turn: '-8deg', left: 19, top: 217 },
];

const styles = StyleSheet.create({
  place: { alignSelf: 'center', alignItems: 'center', justifyContent: 'center' },
  stage: { width: size, height: size, alignItems: 'center', justifyContent: 'center' },
  orbit: { position: 'absolute', borderRadius: 140 },
  outer: { width: 278, height: 278, borderWidth: 1, borderColor: 'rgba(255,255,255,.14)' },
  glow: { width: 214, height: 214, backgroundColor: 'rgba(255,255,255,.09)' },
  dashes: {
    width: 174,
    height: 174,
    borderWidth: 2,
    borderStyle: 'dashed',
    borderColor: 'rgba(255,255,255,.85)',
  },
  sticker: {
    position: 'absolute',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(255,255,255,.16)',
  },
});
