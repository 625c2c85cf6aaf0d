import type { ReactNode } from 'react';
import type { DimensionValue, StyleProp, ViewStyle } from 'react-native';
import { StyleSheet, View } from 'react-native';
import { Motion } from './Motion';
import { personRow } from './personRow';
import { useColors } from './theme';

/** Around the shapes of what is still to come: they breathe together. */
export function Skeleton({
  children,
  style,
}: {
  children: ReactNode;
  style?: StyleProp<ViewStyle>;
}) {
  return (
    <Motion motion="pulse" aria-hidden style={style}>
      {children}
    </Motion>
  );
}

export interface BoneProps {
  width?: DimensionValue;
  height?: number;
  /** Of its corners; without it both ends are round. */
  radius?: number;
  style?: StyleProp<ViewStyle>;
}

/** The place of a line, a face or a picture. */
export function Bone({ width = '100%', height = 14, radius, style }: BoneProps) {
  const colors = useColors();
  return (
    <View
      style={[
        {
          width,
          height,
          borderRadius: radius ?? height / 2,
          backgroundColor: colors.backgroundColorContentLoading,
          boxShadow: colors.raisedShadow,
        },
        style,
      ]}
    />
  );
}

/** One shape after the other over the height of the screen. */
export function Shapes({ children }: { children: ReactNode }) {
  return (
    <View style={styles.shapes} aria-busy>
      {children}
      {children}
      {children}
      {children}
      {children}
    </View>
  );
}

/** Two members or conversations that are still to come: they are half as high as other rows. */
export function RowSkeleton() {
  const row = (
    <View style={styles.row}>
      <Bone width={50} height={50} />
      <View style={styles.lines}>
        <Bone width="45%" />
        <Bone width="30%" height={10} />
      </View>
    </View>
  );
  return (
    <Skeleton>
      {row}
      {row}
    </Skeleton>
  );
}

export function RowShapes() {
  return (
    <Shapes>
      <RowSkeleton />
    </Shapes>
  );
}

/** Settings that are still to come. */
export function SettingShapes() {
  const setting = (
    <View style={styles.setting}>
      <Bone width="55%" />
      <Bone width={44} height={24} />
    </View>
  );
  return (
    <Shapes>
      <Skeleton>
        {setting}
        {setting}
      </Skeleton>
    </Shapes>
  );
}

const styles = StyleSheet.create({
  shapes: { overflow: 'hidden' },
  row: personRow,
  lines: { flex: 1, gap: 10 },
  setting: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: 55,
    paddingHorizontal: 16,
  },
});
