import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Gradient } from '../../platform/Gradient';
import { headerHeight } from '../../shared/ui/headerHeight';
import { OnColor } from '../../shared/ui/OnColor';
import { useBars } from '../../shared/ui/useBars';

interface StageProps {
  /** Stands in the arc, below the header where the screen has one. */
  head?: ReactNode;
  /** There is no header. */
  whole?: boolean;
  children: ReactNode;
}

/** The ground of the contest: two beams of light, and a dark arc behind the top. */
export function Stage({ head, whole, children }: StageProps) {
  const { top } = useSafeAreaInsets();
  useBars('rgb(46, 50, 96)');
  return (
    <Gradient colors={['rgb(154, 70, 196)', 'rgb(48, 50, 97)']} style={styles.ground}>
      <Gradient colors={beam} style={[styles.beam, styles.left]} />
      <Gradient colors={beam} style={[styles.beam, styles.right]} />
      <OnColor>
        <View style={{ paddingTop: top + (whole ? 0 : headerHeight) }}>
          <View aria-hidden style={styles.arc} />
          {head}
        </View>
        <View style={styles.page}>{children}</View>
      </OnColor>
    </Gradient>
  );
}

const beam = ['rgba(255,255,255,.2)', 'rgba(255,255,255,0)'] as const;

const styles = StyleSheet.create({
  ground: { flex: 1, overflow: 'hidden' },
  beam: { position: 'absolute', top: -60, width: 120, height: 520, pointerEvents: 'none' },
  left: { left: 52, transform: [{ rotate: '-23deg' }] },
  right: { right: 52, transform: [{ rotate: '23deg' }] },
  arc: {
    position: 'absolute',
    left: '50%',
    bottom: -16,
    width: 2000,
    height: 2000,
    marginLeft: -1000,
    borderRadius: 1000,
    backgroundColor: 'rgba(48,14,92,.62)',
    pointerEvents: 'none',
  },
  page: { flex: 1, marginTop: 20 },
});
