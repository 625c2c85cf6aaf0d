import { StyleSheet, View } from 'react-native';
import { Gradient } from '../../platform/Gradient';
import { Photo } from './Photo';

/** Fills its place with a picture blurred beyond recognition: white words can be read on any. */
export function BlurredCover({ source, blur = 20 }: { source: string; blur?: number }) {
  return (
    <View aria-hidden style={styles.cover}>
      <Photo source={source} blur={blur} style={styles.photo} />
      <Gradient colors={colors} style={StyleSheet.absoluteFill} />
      <View style={[styles.orb, styles.high]} />
      <View style={[styles.orb, styles.low]} />
    </View>
  );
}

const colors = ['rgba(140,0,104,.66)', 'rgba(112,0,112,.7)', 'rgba(64,0,93,.86)'] as const;

const styles = StyleSheet.create({
  cover: { ...StyleSheet.absoluteFill, overflow: 'hidden', backgroundColor: 'rgb(112,0,112)' },
  // Its edges fade into nothing: they lie outside.
  photo: { position: 'absolute', top: '-15%', left: '-15%', width: '130%', height: '130%' },
  orb: { position: 'absolute' },
  high: {
    left: '59%',
    top: -110,
    width: 320,
    height: 320,
    borderRadius: 160,
    backgroundColor: 'rgba(255,255,255,.07)',
  },
  low: {
    left: -120,
    top: 190,
    width: 280,
    height: 280,
    borderRadius: 140,
    backgroundColor: 'rgba(255,255,255,.05)',
  },
});
