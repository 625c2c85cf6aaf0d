import { StyleSheet, View } from 'react-native';
import { Face } from '../../shared/ui/Face';
import { Text } from '../../shared/ui/Text';
import { useColors } from '../../shared/ui/theme';
import { TouchHighlight } from '../../shared/ui/Touchable';
import type { Tone } from '../shared/tones';
import { useTones } from '../shared/tones';
import type { LogLine } from './line';

interface LogRowProps {
  line: LogLine;
  /** Without it a touch leads nowhere. */
  onPress?: () => void;
}

/** The colours that the log speaks of, where each theme has its own shade of them. */
const named: Partial<Record<string, Tone>> = {
  red: 'danger',
  orange: 'orange',
  green: 'green',
  'rgb(230,230,230)': 'quiet',
};

export function useLogColor(): (color: string) => string {
  const tones = useTones();
  return (color) => {
    const tone = named[color.replaceAll(' ', '')];
    return tone ? tones[tone].ink : color || tones.plain.ink;
  };
}

/** One line of a log: when, who and what. */
export function LogRow({ line, onPress }: LogRowProps) {
  const { borderColor } = useColors();
  const { danger } = useTones();
  const inkOf = useLogColor();
  const isError = line.statusCode !== 1;
  return (
    <TouchHighlight
      disabled={!onPress}
      onPress={onPress}
      style={[
        styles.row,
        { borderBottomColor: borderColor },
        isError && { backgroundColor: danger.ground },
      ]}
    >
      <Face picture={line.profileImg || 'default.png'} size={40} />
      <View style={styles.words}>
        <View style={[styles.head, !isError && styles.alone]}>
          {isError && (
            <Text size="date" weight="bold" style={{ color: danger.ink }}>
              {`Erreur ${line.statusCode}`}
            </Text>
          )}
          <Text size="date" color="quiet">
            {line.date}
          </Text>
        </View>
        <Text weight="semi" style={{ color: inkOf(line.color) }}>
          {line.object}
        </Text>
      </View>
    </TouchHighlight>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 64,
    paddingVertical: 6,
    paddingHorizontal: 16,
    borderBottomWidth: 1,
  },
  words: { flex: 1 },
  head: { flexDirection: 'row', justifyContent: 'space-between' },
  alone: { justifyContent: 'center' },
});
