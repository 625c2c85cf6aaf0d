import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

/** The room there is when the phone is turned on its side. */
export function useLyingSize(): { width: number; height: number } {
  const { width, height } = useWindowDimensions();
  return { width: Math.max(width, height), height: Math.min(width, height) };
}

/** Bars keep away from the rounded ends of a long phone. */
export const edgeOf = (width: number) => (width >= 780 ? 60 : 12);

/** Lies on its side on an upright phone, which the member turns. */
export function Lying({ children }: { children: ReactNode }) {
  const window = useWindowDimensions();
  const size = useLyingSize();
  const isUpright = window.height > window.width;
  return (
    <View
      style={[
        styles.page,
        size,
        isUpright && {
          left: (window.width - size.width) / 2,
          top: (window.height - size.height) / 2,
          transform: [{ rotate: '90deg' }],
        },
      ]}
    >
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ page: { position: 'absolute', left: 0, top: 0 } });
