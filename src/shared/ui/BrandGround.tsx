import type { ViewProps } from 'react-native';
import { StatusBar, StyleSheet } from 'react-native';
import { Gradient } from '../../platform/Gradient';
import { Orbs } from './Orbs';
import { ColorsContext, getThemeColor } from './theme';

/** The ground of every page that is shown before a member is signed in, whatever their theme. */
export function BrandGround({ children, style, ...rest }: ViewProps) {
  return (
    <Gradient colors={['rgb(64,0,93)', 'rgb(249,0,102)']} {...rest} style={[styles.ground, style]}>
      <StatusBar barStyle="light-content" />
      <Orbs on="page" />
      <ColorsContext value={getThemeColor('white')}>{children}</ColorsContext>
    </Gradient>
  );
}

const styles = StyleSheet.create({ ground: { flex: 1, overflow: 'hidden' } });
