import { StyleSheet, View } from 'react-native';
import { inRow } from '../../shared/ui/inRow';
import { ProgressLine } from '../../shared/ui/ProgressBar';
import { Text } from '../../shared/ui/Text';
import { useTexts } from '../../shared/words/texts';
import * as texts from './texts';

interface SecondsLeftProps {
  seconds: number;
  /** All that there were. */
  of: number;
  /** From so many on it is orange, and red. */
  late?: readonly [orange: number, red: number];
}

/** The time left for a move, beside the cross. */
export function SecondsLeft({ seconds, of, late }: SecondsLeftProps) {
  const { time } = useTexts(texts.SecondsLeft);
  const [orange, red] = late ?? [of / 3, of / 6];
  const color = seconds <= red ? 'rgb(255,92,112)' : seconds <= orange ? 'orange' : 'white';
  // Once it is over, some count on for a moment.
  const left = Math.max(0, seconds);
  return (
    <View style={styles.time}>
      <ProgressLine
        share={left / Math.max(1, of)}
        label={time}
        color={color}
        height={5}
        style={styles.bar}
      />
      <Text weight="bold" style={{ color }}>
        {left}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  time: inRow(10),
  bar: { flex: 1 },
});
