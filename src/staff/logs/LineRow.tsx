import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { StyleSheet, View } from 'react-native';
import { Face } from '../../shared/ui/Face';
import { inRow } from '../../shared/ui/inRow';
import { Text } from '../../shared/ui/Text';
import { TouchHighlight } from '../../shared/ui/Touchable';
import type { Tone } from '../shared/tones';
import { useTones } from '../shared/tones';
import type { LogLine } from './line';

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

interface LineRowProps {
  line: LogLine;
  face: number;
  /** Without it a touch leads nowhere. */
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
  /** When it was, and how it ended: above the words. */
  children: ReactNode;
}

/** What somebody has done, in any of the logs. */
export function LineRow({ line, face, onPress, style, children }: LineRowProps) {
  const inkOf = useLogColor();
  return (
    <TouchHighlight onPress={onPress} style={[styles.row, style]}>
      <Face picture={line.profileImg || 'default.png'} size={face} />
      <View style={styles.words}>
        {children}
        <Text weight="semi" color={inkOf(line.color)}>
          {line.object}
        </Text>
      </View>
    </TouchHighlight>
  );
}

const styles = StyleSheet.create({
  row: { ...inRow(12), paddingVertical: 6 },
  words: { flex: 1 },
});
