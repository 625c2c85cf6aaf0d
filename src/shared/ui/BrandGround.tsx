import { useEffect } from 'react';
import type { ViewProps } from 'react-native';
import { StyleSheet } from 'react-native';
import { Gradient } from '../../platform/Gradient';
import { wishForBars } from './bars';
import { Orbs } from './Orbs';
import { ColorsContext, getThemeColor } from './theme';

const colors = ['rgb(64,0,93)', 'rgb(249,0,102)'] as const;

/** The ground of every page that is shown before a member is signed in, whatever their theme. */
export function BrandGround({ children, style, ...rest }: ViewProps) {
  useEffect(() => wishForBars({ color: colors[1] }), []);
  return (
    <Gradient colors={colors} {...rest} style={[styles.ground, style]}>
      <Orbs on="page" />
      <ColorsContext value={getThemeColor('white')}>{children}</ColorsContext>
    </Gradient>
  );
}

const styles = StyleSheet.create({ ground: { flex: 1, overflow: 'hidden' } });
