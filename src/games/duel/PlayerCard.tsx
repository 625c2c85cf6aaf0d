import { StyleSheet, View } from 'react-native';
import { Face } from '../../shared/ui/Face';
import { Motion } from '../../shared/ui/Motion';
import { Glyph } from '../../shared/ui/pictures/Glyph';
import { Text } from '../../shared/ui/Text';
import type { Opponent } from '../handOver';
import type { Duel, DuelGame } from './game';

interface PlayerCardProps<Board, Move extends object> {
  of: Opponent;
  game: DuelGame<Board, Move>;
  duel: Duel<Board>;
  isLow: boolean;
}

/** A player in their colour, with their mark; a white frame says that it is their turn. */
export function PlayerCard<Board, Move extends object>({
  of: { idUser, pseudoUser, profileImg },
  game: { tints, marks },
  duel: { userStartToPlay, turn, emojis },
  isLow,
}: PlayerCardProps<Board, Move>) {
  const place = userStartToPlay === idUser ? 0 : 1;
  const emoji = emojis[idUser];
  return (
    <View
      role="group"
      aria-label={pseudoUser}
      style={[
        styles.card,
        isLow && styles.low,
        (turn === idUser || turn === 'both') && styles.turn,
      ]}
    >
      <View style={[styles.ground, { backgroundColor: tints[place] }]} />
      <View>
        <Face picture={profileImg} size={isLow ? 48 : 68} />
        {marks && <View style={styles.mark}>{marks[place]}</View>}
      </View>
      <Text weight="bold" numberOfLines={1} style={styles.name}>
        {pseudoUser}
      </Text>
      {emoji && (
        <Motion motion="grow" style={styles.bubble}>
          <Glyph emoji text={emoji} size={30} label={emoji} />
        </Motion>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    flex: 1,
    height: 124,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    paddingHorizontal: 8,
    borderRadius: 20,
    borderWidth: 3,
    borderColor: 'transparent',
  },
  low: { height: 92, gap: 4 },
  turn: { borderColor: 'white' },
  ground: { ...StyleSheet.absoluteFill, borderRadius: 17, opacity: 0.5 } as object,
  mark: { position: 'absolute', right: -8, bottom: -2 },
  name: { maxWidth: 116 },
  bubble: {
    position: 'absolute',
    top: -22,
    right: 2,
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 16,
    borderBottomLeftRadius: 0,
    backgroundColor: 'white',
  },
});
