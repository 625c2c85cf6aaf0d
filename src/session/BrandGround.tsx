import type { ReactNode } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';
import { Gradient } from '../platform/Gradient';

/** The ground of every page outside the app itself: dusk at the top, pink at the bottom. */
export function BrandGround({ children }: { children?: ReactNode }) {
  return (
    <Gradient colors={['rgb(64,0,93)', 'rgb(249,0,102)']} style={styles.ground}>
      <StatusBar translucent backgroundColor="transparent" barStyle="light-content" />
      <View style={[styles.orb, styles.dusk]} />
      <View style={[styles.orb, styles.side]} />
      <View style={[styles.orb, styles.foot]} />
      {children}
    </Gradient>
  );
}

const styles = StyleSheet.create({
  ground: { flex: 1, overflow: 'hidden' },
  orb: { position: 'absolute', borderRadius: 260, pointerEvents: 'none' },
  dusk: {
    width: 420,
    height: 420,
    left: -170,
    top: -130,
    backgroundColor: 'rgba(255,255,255,.045)',
  },
  side: {
    width: 300,
    height: 300,
    right: -120,
    top: 210,
    backgroundColor: 'rgba(255,255,255,.05)',
  },
  foot: {
    width: 520,
    height: 520,
    left: -190,
    bottom: -260,
    backgroundColor: 'rgba(64,0,93,.13)',
  },
});
