import { StyleSheet, View } from 'react-native';
import { Text } from '../../shared/ui/Text';
import { useTexts } from '../../shared/words/texts';
import type { Cell, Hint } from './rules';
import * as texts from './texts';

/** A row of them on white. */
export function Letters({ of, size }: { of: readonly Cell[]; size: number }) {
  return (
    <View style={styles.letters}>
      {of.map((cell, place) => (
        <Letter key={place} {...cell} size={size} />
      ))}
    </View>
  );
}

/** As it is heard. */
export const said = ({ letter, hint }: Cell, words: Record<Hint | 'empty', string>) =>
  hint ? `${letter}, ${words[hint]}` : /\w/.test(letter) ? letter : words.empty;

/** A letter of the grid. What is known of it shows by colour and by shape. A row of them is read as a whole. */
export function Letter({ letter, hint, size }: Cell & { size: number }) {
  const words = useTexts(texts.Veroz);
  return (
    <View
      accessible={false}
      role="img"
      aria-label={said({ letter, hint }, words)}
      style={[
        styles.cell,
        { width: size, height: size },
        hint && marks[hint],
        hint === 'elsewhere' && { borderRadius: size / 2 },
      ]}
    >
      <Text
        maxFontSizeMultiplier={1.2}
        style={[
          styles.letter,
          { fontSize: size * 0.6, lineHeight: size * 0.75 },
          hint === 'placed' && styles.onGreen,
        ]}
      >
        {letter}
      </Text>
    </View>
  );
}

export const green = 'rgb(0, 76, 70)';
export const grey = 'rgb(186, 186, 186)';
export const ink = 'rgb(16, 40, 38)';

const marks = StyleSheet.create({
  placed: { backgroundColor: green, borderColor: green },
  elsewhere: { backgroundColor: grey, borderColor: grey },
  absent: {},
});
const styles = StyleSheet.create({
  letters: {
    flexDirection: 'row',
    gap: 4,
    padding: 4,
    borderRadius: 12,
    backgroundColor: 'white',
  },
  cell: {
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
    borderWidth: 1,
    borderColor: 'rgba(0,76,70,.2)',
  },
  letter: { fontFamily: 'SignikaNegative-Bold', color: ink },
  onGreen: { color: 'white' },
});
