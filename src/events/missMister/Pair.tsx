import type { ReactElement } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { Category } from './records';

/** Miss above Mister, both equally high. */
export function Pair({ children }: { children: (category: Category) => ReactElement | null }) {
  const { bottom } = useSafeAreaInsets();
  return (
    <ScrollView contentContainerStyle={[styles.page, { paddingBottom: bottom + 16 }]}>
      {children('F')}
      <View style={styles.line} />
      {children('H')}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1 },
  line: {
    height: 1,
    marginVertical: 8,
    marginHorizontal: 60,
    backgroundColor: 'rgba(255,255,255,.28)',
  },
});
