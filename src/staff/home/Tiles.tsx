import { StyleSheet, View } from 'react-native';
import { pushScreen } from '../../shared/open/navigation';
import { Badge } from '../../shared/ui/Badge';
import { Icon } from '../../shared/ui/pictures/Icon';
import { Squeeze } from '../../shared/ui/Squeeze';
import { Text } from '../../shared/ui/Text';
import { tiles } from './counts';

interface TilesProps {
  level: number;
  notifs: readonly number[];
  showsRevenue: boolean;
}

/** The rooms of the staff, as far as one's level goes. */
export function Tiles({ level, notifs, showsRevenue }: TilesProps) {
  return (
    <View style={styles.tiles}>
      {tiles
        .filter(({ levels, isRevenue }) => levels.includes(level) && (!isRevenue || showsRevenue))
        .map(({ label, icon, screen, count }) => (
          <Squeeze key={screen} onPress={() => pushScreen(screen)} style={styles.tile}>
            <View style={styles.square}>
              <Icon name={icon} size={28} style={styles.icon} />
              {count !== undefined && <Badge count={notifs[count] ?? 0} style={styles.badge} />}
            </View>
            <Text size="date" weight="semi" center numberOfLines={1} style={styles.white}>
              {label}
            </Text>
          </Squeeze>
        ))}
    </View>
  );
}

const styles = StyleSheet.create({
  // Four in a row on the narrowest phone too.
  tiles: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 14, marginHorizontal: -8 },
  tile: { width: '25%', alignItems: 'center', gap: 6 },
  square: {
    width: 58,
    height: 58,
    borderRadius: 15,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'white',
  },
  icon: { color: 'rgb(119,16,128)' },
  badge: {
    position: 'absolute',
    top: -7,
    right: -9,
    height: 20,
    borderWidth: 2,
    borderRadius: 10,
    borderColor: 'white',
  },
  white: { color: 'white' },
});
