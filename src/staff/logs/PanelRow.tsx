/*
 * Gives the log lines at the wall their shape and their row. PanelLine adds its own fields to
 * those of LogLine, and PanelRow passes such a line to LineRow, with a badge above the words that
 * sums up its details.
 */
import { StyleSheet, View } from 'react-native';
import type { Read } from '../../shared/net/shapes';
import { id, record, text } from '../../shared/net/shapes';
import { Text } from '../../shared/ui/Text';
import { LogLine } from './line';
import { LineRow, useLogColor } from './LineRow';

/** At the wall a line also tells what was asked for, and by which version of the app. */
export const PanelLine = record({
  ...LogLine.entries,
  id: text,
  /** By which it is known here. */
  line: id,
  action: text,
  appVersion: text,
  platform: text,
});
/**
 * The type bears the name of the shape, so one import serves to read a line and to type it.
 */
export type PanelLine = Read<typeof PanelLine>;

interface PanelRowProps {
  line: PanelLine;
  onPress: () => void;
}

export function PanelRow({ line, onPress }: PanelRowProps) {
  // The hook returns a function, which is applied at once to the line's colour; the badge's border
  // thus matches the ink of the words below.
  const ink = useLogColor()(line.color);
  // With code 0, date 10:42, action login, version 3.1 and platform ios, the badge reads "Erreur 0
  // - 10:42 [login] [3.1] [ios]". With code 1 it begins at the date.
  const error = line.statusCode === 1 ? '' : `Erreur ${line.statusCode} - `;
  const details = [line.action, line.appVersion, line.platform].map((each) => `[${each}]`);
  return (
    <LineRow line={line} face={50} onPress={onPress} style={styles.row}>
      <View style={[styles.badge, { borderColor: ink }]}>
        <Text size="date" weight="bold" color="white">
          {`${error}${line.date} ${details.join(' ')}`}
        </Text>
      </View>
    </LineRow>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: 68, paddingHorizontal: 12 },
  badge: {
    alignSelf: 'flex-start',
    marginBottom: 4,
    paddingVertical: 2,
    paddingHorizontal: 8,
    borderWidth: 1,
    borderRadius: 6,
    backgroundColor: 'rgb(48,52,60)',
  },
});
