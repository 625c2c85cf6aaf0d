import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Gradient } from '../../platform/Gradient';
import { OnColor } from '../../shared/ui/OnColor';
import { Orbs } from '../../shared/ui/Orbs';
import { useBars } from '../../shared/ui/useBars';

/** The lives have one ground in all themes. */
export function LiveGround({ children }: { children: ReactNode }) {
  useBars(ground[1]);
  return (
    <OnColor>
      <Gradient colors={ground} style={styles.page}>
        <Orbs on="shop" />
        {children}
      </Gradient>
    </OnColor>
  );
}

const ground = ['rgb(212, 34, 49)', 'rgb(100, 0, 99)'] as const;
const styles = StyleSheet.create({ page: { flex: 1 } });
