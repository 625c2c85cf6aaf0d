import { StyleSheet, View } from 'react-native';
import { Icon } from '../../shared/ui/pictures/Icon';
import { Motion } from '../../shared/ui/Motion';
import { Squeeze } from '../../shared/ui/Squeeze';
import { Text } from '../../shared/ui/Text';
import { Main } from '../../shared/words/common';
import { useTexts } from '../../shared/words/texts';
import type { Duel, DuelEvent, DuelGame } from './game';
import { Pieces } from './Pieces';

interface SearchProps<Board, Move extends object> {
  game: DuelGame<Board, Move>;
  duel: Duel<Board>;
  tell: (event: DuelEvent<Board, Move>) => void;
}

/** Until there is an opponent: somebody whom the service finds, or the friend who is on the way. */
export function Search<Board, Move extends object>({
  game,
  duel: { friend, other },
  tell,
}: SearchProps<Board, Move>) {
  const words = useTexts(Main);
  const name = friend?.pseudoUser ?? other.pseudoUser;
  return (
    <>
      <View style={styles.middle}>
        <View style={styles.ring}>
          <View style={styles.disc}>
            <Pieces of={game.pieces} />
          </View>
        </View>
        <Motion motion="pulse">
          <Text role="status" center style={styles.words}>
            {name ? `Connexion ${words.with} ${name}...` : words.inSearchParty}
          </Text>
        </Motion>
        {!name && (
          <Squeeze onPress={() => tell({ type: 'home' })} style={styles.cancel}>
            <Text size="button">{words.cancelSearch}</Text>
          </Squeeze>
        )}
      </View>
      {!name && (
        <View style={styles.warning}>
          <Icon name="alert-circle-outline" size={20} color="lightgrey" />
          <Text style={styles.advice}>{words.dontLeaveParty}</Text>
        </View>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 20 },
  ring: {
    width: 320,
    height: 320,
    alignItems: 'center',
    justifyContent: 'center',
    marginHorizontal: -20,
    borderRadius: 160,
    borderWidth: 1,
    borderColor: 'rgba(255,255,255,.1)',
  },
  disc: {
    width: 260,
    height: 260,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 130,
    backgroundColor: 'rgba(255,255,255,.05)',
  },
  words: {
    paddingHorizontal: 16,
    fontSize: 20,
    lineHeight: 26,
    fontFamily: 'SignikaNegative-Bold',
  },
  cancel: {
    minHeight: 48,
    justifyContent: 'center',
    paddingHorizontal: 24,
    borderRadius: 24,
    backgroundColor: 'rgba(255,255,255,.16)',
  },
  warning: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 32 },
  advice: { flex: 1, color: 'lightgrey' },
});
