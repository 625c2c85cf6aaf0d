import { StyleSheet } from 'react-native';
import { Motion } from '../../shared/ui/Motion';
import { Text } from '../../shared/ui/Text';

interface LineProps {
  text: string;
  /** It is up to the member. */
  calls?: boolean;
}

/** What goes on, over the board. */
export function Line({ text, calls }: LineProps) {
  return (
    <Motion key={text} motion={calls ? 'pulse' : 'fade'} role="status" style={styles.line}>
      <Text center numberOfLines={2} style={styles.text}>
        {text}
      </Text>
    </Motion>
  );
}

const styles = StyleSheet.create({
  line: { paddingHorizontal: 12 },
  text: { fontSize: 22, lineHeight: 28, fontFamily: 'SignikaNegative-Bold' },
});
