import { StyleSheet, View } from 'react-native';
import type { Read } from '../../shared/net/shapes';
import { record, text } from '../../shared/net/shapes';
import { Face } from '../../shared/ui/Face';
import { Text } from '../../shared/ui/Text';
import { TouchHighlight } from '../../shared/ui/Touchable';
import { LogLine } from './line';
import { useLogColor } from './LogRow';

/** At the wall a line also tells what was asked for, and by which version of the app. */
export const PanelLine = record({
  ...LogLine.entries,
  action: text,
  appVersion: text,
  platform: text,
});
export type PanelLine = Read<typeof PanelLine>;

interface PanelRowProps {
  line: PanelLine;
  onPress: () => void;
}

export function PanelRow({ line, onPress }: PanelRowProps) {
  const ink = useLogColor()(line.color);
  const error = line.statusCode === 1 ? '' : `Erreur ${line.statusCode} - `;
  const details = [line.action, line.appVersion, line.platform].map((each) => `[${each}]`);
  return (
    <TouchHighlight onPress={onPress} style={styles.row}>
      <Face picture={line.profileImg || 'default.png'} size={50} />
      <View style={styles.words}>
        <View style={[styles.badge, { borderColor: ink }]}>
          <Text size="date" weight="bold" style={styles.white}>
            {`${error}${line.date} ${details.join(' ')}`}
          </Text>
        </View>
        <Text weight="semi" style={{ color: ink }}>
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
    gap: 10,
    minHeight: 68,
    paddingVertical: 6,
    paddingHorizontal: 12,
  },
  words: { flex: 1, gap: 4 },
  badge: {
    alignSelf: 'flex-start',
    paddingVertical: 2,
    paddingHorizontal: 8,
    borderWidth: 1,
    borderRadius: 6,
    backgroundColor: 'rgb(48,52,60)',
  },
  white: { color: 'white' },
});
