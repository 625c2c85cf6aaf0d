import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Gradient } from '../platform/Gradient';
import { headerHeight } from '../shared/ui/headerHeight';
import { OnColor } from '../shared/ui/OnColor';
import { Orbs } from '../shared/ui/Orbs';
import { useBars } from '../shared/ui/useBars';

interface FestiveProps {
  /** From the top to the bottom. */
  colors?: readonly [string, string, ...string[]];
  /** Fills the whole screen, without a header over it. */
  whole?: boolean;
  children: ReactNode;
}

/** The ground of what is won and bought, the same in every theme. */
export function Festive({
  colors = ['rgb(88, 0, 93)', 'rgb(225, 0, 101)'],
  whole,
  children,
}: FestiveProps) {
  const { top } = useSafeAreaInsets();
  useBars(colors.at(-1)!);
  return (
    <Gradient colors={colors} style={styles.ground}>
      <Orbs on="shop" />
      <OnColor>
        <View style={[styles.page, { paddingTop: top + (whole ? 0 : headerHeight) }]}>
          {children}
        </View>
      </OnColor>
    </Gradient>
  );
}

const styles = StyleSheet.create({
  ground: { flex: 1, overflow: 'hidden' },
  page: { flex: 1 },
});
