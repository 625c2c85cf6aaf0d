import { StyleSheet, View } from 'react-native';

/** Pale circles on a game's ground. `pill`: a shade behind the header, where the ground is bright. */
export function GameOrbs({ pill }: { pill?: string }) {
  return (
    <View aria-hidden style={styles.orbs}>
      {pill && <View style={[styles.orb, styles.shade, { backgroundColor: pill }]} />}
      <View style={[styles.orb, styles.first]} />
      <View style={[styles.orb, styles.second]} />
    </View>
  );
}

const styles = StyleSheet.create({
  orbs: { ...StyleSheet.absoluteFill, overflow: 'hidden', pointerEvents: 'none' } as object,
  orb: { position: 'absolute', borderRadius: 500, backgroundColor: 'rgba(255,255,255,.05)' },
  first: { width: 420, height: 420, left: -190, top: -150 },
  second: { width: 360, height: 360, right: -160, bottom: -90 },
  shade: { width: 1000, height: 1000, alignSelf: 'center', top: -896, opacity: 0.7 },
});
