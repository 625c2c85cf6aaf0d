import { StyleSheet, View } from 'react-native';
import { Text } from '../../shared/ui/Text';
import { useTexts } from '../../shared/words/texts';
import type { BacSettings } from '../handOver';
import { TovreGameInvit } from './texts';

/** How the host has set the party of Baccalauréat. */
export function GameSettings({ settings: { random, words, rounds } }: { settings: BacSettings }) {
  const texts = useTexts(TovreGameInvit);
  return (
    <View style={styles.card}>
      <Text size="heading">{texts.settings}</Text>
      <Text>
        {texts.categories}
        <Text weight="bold">{random ? texts.random : texts.chosen}</Text>
      </Text>
      {!random && (
        <View style={styles.words}>
          {Array.from({ length: 5 }, (_, place) => (
            <View key={place} style={styles.word}>
              <Text weight="semi">{words[place] || `${texts.category} ${place + 1}`}</Text>
            </View>
          ))}
        </View>
      )}
      <Text>
        {texts.rounds}
        <Text weight="bold">{rounds}</Text>
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    alignSelf: 'stretch',
    gap: 10,
    padding: 16,
    borderRadius: 15,
    backgroundColor: 'rgba(255,255,255,.14)',
  },
  words: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  word: {
    paddingVertical: 6,
    paddingHorizontal: 12,
    borderRadius: 15,
    backgroundColor: 'rgba(255,255,255,.18)',
  },
});
