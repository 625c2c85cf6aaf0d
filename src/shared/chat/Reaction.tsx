import { StyleSheet } from 'react-native';
import { Words } from '../ui/Light';
import { fonts } from '../ui/Text';

/** What somebody met a message with, over its lower right corner. */
export function Reaction({ emoji }: { emoji: string | null }) {
  return emoji && <Words style={styles.emoji}>{emoji}</Words>;
}

const styles = StyleSheet.create({
  emoji: {
    ...fonts.regular,
    position: 'absolute',
    right: -4,
    bottom: -12,
    fontSize: 22,
    lineHeight: 26,
  },
});
