import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { OptionRow } from '../../shared/ui/OptionRow';
import type { IconName } from '../../shared/ui/pictures/glyphs';
import { Icon } from '../../shared/ui/pictures/Icon';

interface TileRowProps extends Omit<ComponentProps<typeof OptionRow>, 'icon' | 'color'> {
  icon: IconName;
  /** Of the tile behind the icon. */
  color: string;
}

/** A choice with a coloured tile before it. */
export function TileRow({ icon, color, ...rest }: TileRowProps) {
  return (
    <OptionRow
      {...rest}
      icon={
        <View style={[styles.tile, { backgroundColor: color }]}>
          <Icon name={icon} size={22} color="white" />
        </View>
      }
    />
  );
}

const styles = StyleSheet.create({
  tile: {
    width: 40,
    height: 40,
    borderRadius: 7,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
