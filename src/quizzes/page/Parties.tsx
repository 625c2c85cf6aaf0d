import { StyleSheet, View } from 'react-native';
import { pushScreen } from '../../shared/open/navigation';
import { Face } from '../../shared/ui/Face';
import { inRow } from '../../shared/ui/inRow';
import { StateView } from '../../shared/ui/StateView';
import { Text } from '../../shared/ui/Text';
import { Touchable } from '../../shared/ui/Touchable';
import { useTexts } from '../../shared/words/texts';
import type { Kind } from '../kinds';
import type { PastGame } from '../records';
import { Page } from '../texts';
import { Score } from './Score';

/** Who has played with whom, the latest first. */
export function Parties({ kind, parties }: { kind: Kind; parties: PastGame[] }) {
  const words = useTexts(Page);
  if (!parties.length) {
    return (
      <StateView icon={kind.icon} title={words.noPlayedParty} text={words.noPlayedPartyText} />
    );
  }
  return parties.map(({ date, players }, place) => (
    <View key={place} style={styles.party}>
      <Text size="date" color="quiet">
        {date}
      </Text>
      <View style={styles.players}>
        {players.map(({ id, pseudo, picture, good, points }) => (
          <Touchable key={id} onPress={() => pushScreen('Profile', { id })} style={styles.player}>
            <Face picture={picture} size={36} />
            <View style={styles.words}>
              <Text size="option" numberOfLines={1}>
                {pseudo}
              </Text>
              <Score kind={kind} good={good} points={points} />
            </View>
          </Touchable>
        ))}
      </View>
    </View>
  ));
}

const styles = StyleSheet.create({
  party: { gap: 4, paddingTop: 14, paddingHorizontal: 16 },
  players: { flexDirection: 'row', flexWrap: 'wrap' },
  player: { width: '50%', minHeight: 48, ...inRow(8) },
  words: { flex: 1, alignItems: 'flex-start' },
});
