/*
 * Draws one bordered tile: a preview given by the caller above a label of one line. The label also
 * serves as the accessible name, so it has to make sense without the preview.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '../../shared/ui/Text';
import { Touchable } from '../../shared/ui/Touchable';
import { useColors } from '../../shared/ui/theme';

interface TileProps {
  label: string;
  disabled?: boolean;
  onPress: () => void;
  children: ReactNode;
}

/** Something that the member wears, over its name. */
export function Tile({ label, disabled, onPress, children }: TileProps) {
  const { borderColor } = useColors();
  return (
    <Touchable
      accessibilityLabel={label}
      disabled={disabled}
      onPress={onPress}
      style={[styles.tile, { borderColor }]}
    >
      <View style={styles.preview}>{children}</View>
      <Text weight="medium" numberOfLines={1}>
        {label}
      </Text>
    </Touchable>
  );
}

/**
 * At its narrowest the tile leaves 82 - 2 × 14 - 2 × 2 = 50 for its content, and a longer label
 * widens it. The fixed preview height keeps labels level from tile to tile.
 */
const styles = StyleSheet.create({
  tile: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: 9,
    minWidth: 82,
    height: 105,
    paddingHorizontal: 14,
    borderWidth: 2,
    borderRadius: 20,
  },
  preview: { height: 50, alignItems: 'center', justifyContent: 'center' },
});
