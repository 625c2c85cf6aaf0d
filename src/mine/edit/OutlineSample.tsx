import { StyleSheet } from 'react-native';
import { Gradient } from '../../platform/Gradient';
import { getMediaURL } from '../../shared/net/medias';
import type { OutlineColor } from '../../shared/state/records';
import { Photo } from '../../shared/ui/Photo';

interface OutlineSampleProps {
  /** undefined: a place of the catalogue that holds none. */
  outline?: OutlineColor;
  size: number;
}

/** An outline by itself: its colours on a disc, or the moving ring. */
export function OutlineSample({ outline, size }: OutlineSampleProps) {
  const round = { width: size, height: size, borderRadius: size / 2 };
  if (!outline?.value1) return null;
  const { value1, value2 } = outline;
  return value1.includes('gif') ? (
    <Photo source={getMediaURL('users/profile_outlines_animated/', value1)} style={round} />
  ) : (
    <Gradient colors={[value1, value2 || value1]} style={[styles.disc, round]} />
  );
}

const styles = StyleSheet.create({ disc: { overflow: 'hidden' } });
