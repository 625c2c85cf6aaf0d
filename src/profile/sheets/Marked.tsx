/*
 * Lays a round sign over whatever it wraps. The sign comes after the children, so it is drawn
 * above them, on a disc in the sheet's own background colour.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { disc } from '../../shared/ui/disc';
import { useColors } from '../../shared/ui/theme';

/** A face with a small sign at its lower right. */
export function Marked({ mark, children }: { mark: ReactNode; children: ReactNode }) {
  const { backgroundColorModal } = useColors();
  return (
    <View>
      {children}
      <View style={[styles.mark, { backgroundColor: backgroundColorModal }]}>{mark}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  mark: { position: 'absolute', right: -6, bottom: -4, ...disc(32) },
});
