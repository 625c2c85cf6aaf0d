import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useColors } from '../../shared/ui/theme';

/** One line of a history. */
export function Entry({ children }: { children: ReactNode }) {
  const { borderColor } = useColors();
  return <View style={[styles.entry, { borderBottomColor: borderColor }]}>{children}</View>;
}

const styles = StyleSheet.create({
  entry: { paddingVertical: 10, paddingHorizontal: 16, borderBottomWidth: 1 },
});
