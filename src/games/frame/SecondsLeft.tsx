import { StyleSheet, View } from 'react-native';
import { inRow } from '../../shared/ui/inRow';
import { ProgressLine } from '../../shared/ui/ProgressBar';
import { Text } from '../../shared/ui/Text';
import { useTexts } from '../../shared/words/texts';
import * as texts from './texts';

/** The time left for a move, beside the cross: it turns orange, then red. */
export function SecondsLeft({ seconds, of }: { seconds: number; of: number }) {
  const { time } = useTexts(texts.SecondsLeft);
  const color = seconds <= of / 6 ? 'rgb(255,92,112)' : seconds <= of / 3 ? 'orange' : 'white';
  return (
    <View style={styles.time}>
      <ProgressLine
        share={seconds / Math.max(1, of)}
        label={time}
        color={color}
        height={5}
        style={styles.bar}
      />
      <Text weight="bold" style={{ color }}>
        {seconds}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  time: inRow(10),
  bar: { flex: 1, backgroundColor: 'rgba(255,255,255,.3)' },
});
