import { StyleSheet, View } from 'react-native';
import { isMe } from '../../shared/net/session';
import { pushScreen } from '../../shared/open/navigation';
import { Face } from '../../shared/ui/Face';
import { inRow } from '../../shared/ui/inRow';
import { Text } from '../../shared/ui/Text';
import { Touchable } from '../../shared/ui/Touchable';
import { decimal } from '../../shared/words/counts';
import { useLanguage, useTexts } from '../../shared/words/texts';
import type { Kind } from '../kinds';
import { Party } from '../texts';
import type { Placed } from './answering';

interface PlayerRowProps {
  kind: Kind;
  player: Placed;
  /** What the last question has brought, instead of the whole party. */
  ofRound?: boolean;
  /** What the place brings, in Doro. */
  prize?: number;
  /** Places bring something: everybody has one, also without a point. */
  isContest?: boolean;
}

const medals = ['🥇', '🥈', '🥉'];

export function PlayerRow({ kind, player, ofRound, prize, isContest }: PlayerRowProps) {
  const words = useTexts(Party);
  const language = useLanguage();
  const isOwn = isMe(player.idUser);
  const ink = { color: kind.look.ink };
  const { rank, pseudo, profile_img, scoreGlobal, scoreRound, scoreRoundSec, isLeft } = player;
  // Among friends nobody has a place at the end without a point, also who has played alone.
  const isPlaced = ofRound || isContest || scoreGlobal > 0;
  return (
    <Touchable
      role={ofRound ? 'listitem' : 'button'}
      disabled={ofRound}
      onPress={() => pushScreen('Profile', { id: player.idUser })}
      style={[styles.row, ofRound && styles.low, isOwn && styles.mine]}
    >
      <Text size="heading" style={[styles.rank, ink]}>
        {isPlaced ? `#${rank}` : '–'}
      </Text>
      <View style={[styles.face, isOwn && styles.own]}>
        <Face picture={profile_img} size={ofRound ? 38 : 44} />
        {rank === 1 && isPlaced && !ofRound && (
          <Text aria-hidden style={styles.crown}>
            👑
          </Text>
        )}
      </View>
      <View style={styles.names}>
        <Text size="row" numberOfLines={1} style={ink}>
          {pseudo}
        </Text>
        {!ofRound && (
          <Text weight="medium" style={ink}>
            {decimal(scoreGlobal.toFixed(2), language)} pts
          </Text>
        )}
      </View>
      {!ofRound ? (
        <View style={styles.points}>
          <Text aria-hidden style={styles.medal}>
            {!isLeft && isPlaced && medals[rank - 1]}
          </Text>
          {prize !== undefined && (
            <Text size="date" weight="bold" style={ink}>
              +{prize} Doro
            </Text>
          )}
        </View>
      ) : scoreRound ? (
        <View style={styles.points}>
          <Text weight="bold" style={ink}>
            +{decimal(scoreRound.toFixed(2), language)} pts
          </Text>
          {scoreRoundSec !== null && (
            <Text size="date" weight="medium" style={ink}>
              {words.seconds} {decimal(scoreRoundSec.toFixed(2), language)}s
            </Text>
          )}
        </View>
      ) : (
        <Text accessibilityLabel={words.missed}>❌</Text>
      )}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: {
    ...inRow(12),
    minHeight: 66,
    paddingHorizontal: 14,
    borderRadius: 15,
    backgroundColor: 'rgba(255,255,255,.3)',
  },
  low: { minHeight: 56 },
  mine: { backgroundColor: 'rgba(0,0,0,.1)' },
  rank: { minWidth: 32 },
  face: { borderRadius: 30, borderWidth: 3, borderColor: 'transparent' },
  crown: { position: 'absolute', top: -20, alignSelf: 'center', fontSize: 22, lineHeight: 28 },
  own: { borderColor: 'white' },
  names: { flex: 1 },
  medal: { fontSize: 26, lineHeight: 34 },
  points: { alignItems: 'flex-end' },
});
