/*
 * Shows the reasons for a report as tiles and hands the code of the touched one to `onChoose`. The
 * last tile has no code and calls `onOther` instead, which opens the field for words. Sending is
 * the caller's work; this part only remembers which tile was touched, so that the spinner can
 * stand on it.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Picture } from '../../shared/ui/pictures/Picture';
import { Spinner } from '../../shared/ui/Spinner';
import { Squeeze } from '../../shared/ui/Squeeze';
import { Text } from '../../shared/ui/Text';
import { isDark, useColors } from '../../shared/ui/theme';
import { useTexts } from '../../shared/words/texts';
import { ContentReport } from '../texts';

/** `code` is what the team reads, whatever the member's language. */
const reasons = [
  { code: 'Fake', text: 'fake', picture: 'reportsIcons/fake' },
  { code: 'Harcèlement', text: 'harassment', picture: 'reportsIcons/harcelement' },
  { code: 'Inapproprié', text: 'inappropriate', picture: 'reportsIcons/inappropriate' },
  { code: 'Insulte', text: 'insult', picture: 'reportsIcons/insult' },
  { code: 'Sexuel', text: 'sexual', picture: 'reportsIcons/sexual' },
  { code: 'Spam', text: 'spam', picture: 'reportsIcons/spam' },
  { code: 'Triche', text: 'cheat', picture: 'reportsIcons/triche' },
  { code: null, text: 'other', picture: 'reportsIcons/other' },
] as const;

interface ReasonsProps {
  /**
   * Closes all tiles at once. ContentReport also sets it while a picture is being read, so that no
   * report leaves without it.
   */
  isSending: boolean;
  onChoose: (code: string) => void;
  onOther: () => void;
}

export function Reasons({ isSending, onChoose, onOther }: ReasonsProps) {
  const texts = useTexts(ContentReport);
  const colors = useColors();
  // Not taken back when the sending ends: it counts only together with `isSending`, and the next
  // touch overwrites it.
  const [chosen, setChosen] = useState<string | null>(null);
  // Dark themes lift the tiles off the ground with a lighter shade of their own, the others with
  // white.
  const look = isDark(colors)
    ? { backgroundColor: colors.borderColor, boxShadow: colors.raisedShadow }
    : { backgroundColor: 'white', boxShadow: colors.cardShadow };

  return (
    <View style={styles.reasons}>
      {reasons.map(({ code, text, picture }) => (
        <Squeeze
          key={text}
          aria-busy={isSending && code === chosen}
          disabled={isSending}
          onPress={() => {
            // Nothing is sent here, so `chosen` stays as it was. The check also narrows `code` to
            // a string for the calls below.
            if (code === null) return onOther();
            setChosen(code);
            onChoose(code);
          }}
          style={[styles.tile, look]}
        >
          <View style={styles.picture}>
            {isSending && code === chosen ? <Spinner /> : <Picture name={picture} size={30} />}
          </View>
          <Text size="option" center>
            {texts[text]}
          </Text>
        </Squeeze>
      ))}
    </View>
  );
}

/**
 * With a basis of 40% two tiles fit in a row and a third would need 120%, so it wraps; growing
 * then fills the rest. The picture's box is 32 high whether it holds the picture or the spinner,
 * which keeps the tile from jumping.
 */
const styles = StyleSheet.create({
  reasons: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
  // Two side by side.
  tile: {
    flexGrow: 1,
    flexBasis: '40%',
    alignItems: 'center',
    gap: 8,
    paddingVertical: 18,
    paddingHorizontal: 8,
    borderRadius: 15,
  },
  picture: { height: 32, justifyContent: 'center' },
});
