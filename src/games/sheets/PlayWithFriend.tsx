import { inRows } from '../../shared/lists/wholeList';
import { placedGames } from '../../shared/ui/games';
import { StyleSheet, View } from 'react-native';
import type { SheetProps } from '../../shared/open/names';
import { useNavigation } from '../../shared/open/navigation';
import { SheetPanel } from '../../shared/ui/SheetPanel';
import { useTexts } from '../../shared/words/texts';
import type { GameKey } from '../../shared/ui/games';
import { GameTile } from '../GameTile';
import { PlayGames } from './texts';

const rows: GameKey[][] = [['poll_duo'], ['quizz', 'blindtest'], ...inRows(placedGames, 2)];

/** What to play with the other one of a conversation: they are invited to it. */
export default function PlayWithFriend(friend: SheetProps<'modalMsgPlayGames'>) {
  const { playWithFriend } = useTexts(PlayGames);
  const navigation = useNavigation();
  const { idElseUser: id, profileImg: profile_img, pseudoElseUser: pseudo } = friend;
  const person = { id, profile_img, pseudo };

  function play(game: GameKey) {
    if (game === 'poll_duo') {
      navigation.replace('PollsGame', { other: { idUser: id, profileImg: profile_img, pseudo } });
    } else if (game === 'quizz') {
      navigation.replace('QuizzCommunity', { selectToPlayWithFriend: person });
    } else if (game === 'blindtest') {
      navigation.replace('BlindTestCommunity', { selectToPlayWithFriend: person });
    } else {
      const params = { typeContent: game, isHost: true, invitPlayer: person } as const;
      navigation.replace('TovreGameInvit', params);
    }
  }

  return (
    <SheetPanel title={`${playWithFriend} ${pseudo}`}>
      <View style={styles.tiles}>
        {rows.map((row) => (
          <View key={row[0]} style={styles.row}>
            {row.map((game) => (
              <GameTile key={game} game={game} onPress={() => play(game)} />
            ))}
          </View>
        ))}
      </View>
    </SheetPanel>
  );
}

const styles = StyleSheet.create({
  tiles: { gap: 8, paddingTop: 6, paddingBottom: 8 },
  row: { flexDirection: 'row', gap: 8 },
});
