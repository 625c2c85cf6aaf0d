import { StyleSheet, View } from 'react-native';
import { Gradient } from '../../platform/Gradient';
import { pushScreen } from '../../shared/open/navigation';
import { useTogether } from '../../shared/state/apart';
import { useStore } from '../../shared/state/store';
import { disc } from '../../shared/ui/disc';
import { inRow } from '../../shared/ui/inRow';
import { Motion } from '../../shared/ui/Motion';
import { Picture } from '../../shared/ui/pictures/Picture';
import { Squeeze } from '../../shared/ui/Squeeze';
import { Text } from '../../shared/ui/Text';
import { useColors } from '../../shared/ui/theme';
import { useNarrow } from '../../shared/ui/useNarrow';
import { useTexts } from '../../shared/words/texts';
import { TovreGame } from '../texts';

/** Members who wait alone for a party, as long as there are some. */
export function WaitingPlayers() {
  const words = useTexts(TovreGame);
  const { tint } = useColors();
  const isNarrow = useNarrow();
  const players = useStore((state) => state.homeReducers.dataTovreGameSearchUsers);
  const count = useTogether(players).length;
  if (!count) return null;
  return (
    <Motion motion="drop">
      <Squeeze
        accessibilityLabel={words.rooms}
        onPress={() => pushScreen('TovreGameLobby')}
        style={[styles.banner, { backgroundColor: tint }]}
      >
        {!isNarrow && (
          <View style={[styles.disc, { backgroundColor: tint }]}>
            <Picture name="gameSearching" size={27} />
          </View>
        )}
        <View style={styles.words}>
          <Text size="button" numberOfLines={1}>
            {words.rooms}
          </Text>
          <Text size="username" color="quiet" numberOfLines={1}>
            {words.join}
          </Text>
        </View>
        <Gradient colors={['rgb(103, 7, 104)', 'rgb(222, 23, 39)']} angle={90} style={styles.go}>
          <Text size="name" style={styles.white}>
            {words.go.toUpperCase()}
          </Text>
          <Text size="date" weight="medium" style={styles.white}>
            {count} {words.game}
            {count > 1 && 's'}
          </Text>
        </Gradient>
      </Squeeze>
    </Motion>
  );
}

const styles = StyleSheet.create({
  banner: {
    ...inRow(10),
    height: 64,
    marginTop: 4,
    marginBottom: 10,
    marginHorizontal: 8,
    paddingLeft: 12,
    paddingRight: 8,
    borderRadius: 15,
  },
  disc: disc(44),
  words: { flex: 1 },
  go: {
    height: 48,
    paddingHorizontal: 16,
    borderRadius: 24,
    alignItems: 'center',
    justifyContent: 'center',
  },
  white: { color: 'white', lineHeight: 17 },
});
