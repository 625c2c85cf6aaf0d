import { StyleSheet, View } from 'react-native';
import { Spinner } from '../../shared/ui/Spinner';
import { Squeeze } from '../../shared/ui/Squeeze';
import { Text } from '../../shared/ui/Text';
import { useColors } from '../../shared/ui/theme';
import { useTexts } from '../../shared/words/texts';
import { barEmojis, emojiPacks } from '../emojiPacks';
import type { Reaction } from './form';
import { ContentCreate } from './texts';

interface ReactionsProps {
  reaction: Reaction;
  busy: boolean;
  disabled: boolean;
  onPress: () => void;
}

/** What others will answer with; a touch changes it. */
export function Reactions({ reaction, busy, disabled, onPress }: ReactionsProps) {
  const colors = useColors();
  const texts = useTexts(ContentCreate);
  const ground = { backgroundColor: colors.borderColor, boxShadow: colors.raisedShadow };
  const hasBar = reaction.kind === 'bar';
  const signs = hasBar
    ? [barEmojis[reaction.chosen - 1] ?? '👍']
    : (emojiPacks[reaction.chosen] ?? emojiPacks[0]);

  return (
    <Squeeze
      accessibilityLabel={`${hasBar ? texts.emojiReact : 'Pack emojis'} ${signs.join(' ')}`}
      disabled={disabled || busy}
      onPress={onPress}
      style={styles.row}
    >
      {signs.map((sign) => (
        <View key={sign} style={[styles.reaction, hasBar && styles.bar, ground]}>
          {busy ? <Spinner size={20} /> : <Text style={styles.sign}>{sign}</Text>}
        </View>
      ))}
    </Squeeze>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8 },
  reaction: {
    width: 104,
    height: 44,
    borderRadius: 22,
    alignItems: 'center',
    justifyContent: 'center',
  },
  bar: { width: 216, alignItems: 'flex-start', paddingHorizontal: 12 },
  sign: { fontSize: 20, lineHeight: 28 },
});
