import { inRows } from '../../shared/lists/wholeList';
import { StyleSheet, View } from 'react-native';
import { openLink } from '../../platform/browser';
import { settings } from '../../platform/settings';
import { postForm } from '../../shared/net/requests';
import { pushScreen } from '../../shared/open/navigation';
import { inRow } from '../../shared/ui/inRow';
import { Icon } from '../../shared/ui/pictures/Icon';
import { Picture } from '../../shared/ui/pictures/Picture';
import { Text } from '../../shared/ui/Text';
import { useTexts } from '../../shared/words/texts';
import type { GameKey } from '../../shared/ui/games';
import { gameOf, games, placedGames } from '../../shared/ui/games';
import { GameTile, Tile } from '../GameTile';
import { TovreGame } from '../texts';

const placeOf = (key: GameKey) => gameOf(key)?.place ?? 0;
const placed = placedGames.toSorted((one, other) => placeOf(one) - placeOf(other));
const rows = inRows<GameKey | 'dailyQuiz'>(
  [...placed.slice(0, 4), 'dailyQuiz', ...placed.slice(4)],
  2,
);

/** Everything that can be played. */
export function GameTiles() {
  const words = useTexts(TovreGame);
  return (
    <>
      <Text size="heading" role="heading" style={styles.heading}>
        {words.createdCommunity}
      </Text>
      <View style={styles.row}>
        <GameTile game="quizz" onPress={() => pushScreen('QuizzCommunity')} />
        <GameTile game="blindtest" onPress={() => pushScreen('BlindTestCommunity')} />
      </View>
      <Text size="heading" role="heading" style={styles.heading}>
        {words.games}
      </Text>
      {settings.cardGamePage !== '' && <CardGame />}
      {rows.map((row) => (
        <View key={row[0]} style={styles.row}>
          {row.map((game) =>
            game === 'dailyQuiz' ? (
              <Tile
                key={game}
                label="VQuizz"
                colors={['#42548b', '#2d5b22']}
                band="rgba(0,0,0,0.28)"
                onPress={() => pushScreen('Quizz')}
              >
                <Picture name="quizz" size={50} />
              </Tile>
            ) : (
              <GameTile key={game} game={game} onPress={() => pushScreen(games[game].screen)} />
            ),
          )}
        </View>
      ))}
    </>
  );
}

/** The maker's card game, which is an app of its own. */
function CardGame() {
  return (
    <View style={styles.row}>
      <Tile
        label="Kestrolia"
        colors={['#008cb2', '#0e1b6d']}
        band="rgba(8,20,80,.5)"
        onPress={() => {
          const fields = { clickKestrolia: 1 };
          void postForm({ path: '/app/users/userClickAd.php', fields, unread: true });
          void openLink(settings.cardGamePage);
        }}
      >
        <View style={styles.cards}>
          <Icon name="cards" size={34} color="rgba(255,255,255,.75)" />
          <Icon name="castle" size={56} color="white" />
          <Icon name="sword-cross" size={34} color="rgba(255,255,255,.75)" />
        </View>
      </Tile>
    </View>
  );
}

const styles = StyleSheet.create({
  heading: { marginTop: 9, marginBottom: 9, marginHorizontal: 4 },
  row: { flexDirection: 'row', gap: 7, marginBottom: 7 },
  cards: inRow(14),
});
