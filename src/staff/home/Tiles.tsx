import { StyleSheet, View } from 'react-native';
import type { PlainScreen } from '../../shared/open/names';
import { pushScreen } from '../../shared/open/navigation';
import { Badge } from '../../shared/ui/Badge';
import type { IconName } from '../../shared/ui/pictures/glyphs';
import { Icon } from '../../shared/ui/pictures/Icon';
import { Squeeze } from '../../shared/ui/Squeeze';
import { Text } from '../../shared/ui/Text';

interface Tile {
  label: string;
  icon: IconName;
  screen: PlainScreen;
  /** Levels that have it. */
  levels: readonly number[];
  /** Its place in `notifs`. */
  count?: 0 | 1;
  /** Only while the takings are shown. */
  isRevenue?: boolean;
}

const tiles: readonly Tile[] = [
  { label: 'Utilisateurs', icon: 'account-group', screen: 'User', levels: [1, 2, 3] },
  { label: 'Signalements', icon: 'flag', screen: 'Reports', levels: [1, 2, 3], count: 0 },
  { label: 'Messagerie', icon: 'email', screen: 'Messaging', levels: [1, 2, 3], count: 1 },
  { label: 'Chat secret', icon: 'chat', screen: 'SecretChat', levels: [1, 2, 3] },
  { label: 'Statistiques', icon: 'chart-bar', screen: 'Stats', levels: [3] },
  { label: 'Journaux', icon: 'text-box-outline', screen: 'Logs', levels: [3] },
  { label: 'Contenus', icon: 'image-multiple', screen: 'Contents', levels: [1, 2, 3] },
  { label: 'Mes Préférences', icon: 'cog', screen: 'SettingsAdmin', levels: [1, 2] },
  { label: 'Maintenance', icon: 'hammer-wrench', screen: 'Servicing', levels: [2, 3] },
  { label: 'Economie', icon: 'cash-multiple', screen: 'Economy', levels: [3], isRevenue: true },
  { label: 'Permissions', icon: 'shield-crown-outline', screen: 'Permissions', levels: [3] },
  { label: 'Panel Logs', icon: 'gavel', screen: 'Panel', levels: [3] },
];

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
            <Text
              size="date"
              weight="semi"
              center
              numberOfLines={2}
              maxFontSizeMultiplier={1}
              color="white"
            >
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
});
