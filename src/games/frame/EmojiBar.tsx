import { StyleSheet } from 'react-native';
import { ScrollView } from '../../shared/ui/Scroll';
import { disc } from '../../shared/ui/disc';
import { Glyph } from '../../shared/ui/pictures/Glyph';
import { Squeeze } from '../../shared/ui/Squeeze';

const usual = ['👍', '👎', '🤣', '😥', '🤬', '🖕', '🥶', '😬', '😒', '☹️'];

interface EmojiBarProps {
  onPick: (emoji: string) => void;
  /** For a while after each. */
  disabled?: boolean;
  /** In the place of the usual ones. */
  emojis?: readonly string[];
}

/** What players can show each other during a party. */
export function EmojiBar({ onPick, disabled, emojis = usual }: EmojiBarProps) {
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      style={[styles.bar, disabled && styles.disabled]}
      contentContainerStyle={styles.row}
    >
      {emojis.map((emoji) => (
        <Squeeze
          key={emoji}
          accessibilityLabel={emoji}
          disabled={disabled}
          onPress={() => onPick(emoji)}
          style={styles.button}
        >
          <Glyph emoji text={emoji} size={25} />
        </Squeeze>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  bar: { flexGrow: 0 },
  disabled: { opacity: 0.5 },
  row: { gap: 8, paddingHorizontal: 12, paddingVertical: 8 },
  button: { ...disc(48), backgroundColor: 'rgba(255,255,255,.1)' },
});
