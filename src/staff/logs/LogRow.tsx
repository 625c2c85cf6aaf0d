/*
 * Draws one log line through LineRow, with the date above the words. An error also gets the danger
 * ground and its code beside the date.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '../../shared/ui/Text';
import { useColors } from '../../shared/ui/theme';
import { useTones } from '../shared/tones';
import type { LogLine } from './line';
import { LineRow } from './LineRow';

interface LogRowProps {
  line: LogLine;
  onPress?: () => void;
}

/** One line of a log: when, who and what. */
export function LogRow({ line, onPress }: LogRowProps) {
  const { borderColor } = useColors();
  const { danger } = useTones();
  // 1 is the only code of success; a 0 is therefore shown as "Erreur 0".
  const isError = line.statusCode !== 1;
  return (
    <LineRow
      line={line}
      face={40}
      onPress={onPress}
      style={[
        styles.row,
        { borderBottomColor: borderColor },
        isError && { backgroundColor: danger.ground },
      ]}
    >
      <View style={[styles.head, !isError && styles.alone]}>
        {isError && (
          <Text size="date" weight="bold" color={danger.ink}>
            {`Erreur ${line.statusCode}`}
          </Text>
        )}
        <Text size="date" color="quiet">
          {line.date}
        </Text>
      </View>
    </LineRow>
  );
}

/**
 * With a single child, space-between would leave the date at the start of the line. That is why
 * alone centres it when there is no error code next to it.
 */
const styles = StyleSheet.create({
  row: { minHeight: 64, paddingHorizontal: 16, borderBottomWidth: 1 },
  head: { flexDirection: 'row', justifyContent: 'space-between' },
  alone: { justifyContent: 'center' },
});
