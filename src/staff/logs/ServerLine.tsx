import { StyleSheet, View } from 'react-native';
import type { Read } from '../../shared/net/shapes';
import { id, number, record, text } from '../../shared/net/shapes';
import { Text } from '../../shared/ui/Text';
import { Entry } from '../shared/Entry';
import { useLogColor } from './LineRow';

/** What the real-time service tells of itself. */
export const ServerEntry = record({ id, date: number, type: text, text, color: text });
export type ServerEntry = Read<typeof ServerEntry>;

interface ServerLineProps {
  entry: ServerEntry;
  /** Not only the time. */
  hasDay?: boolean;
}

export function ServerLine({ entry, hasDay }: ServerLineProps) {
  const inkOf = useLogColor();
  const date = new Date(entry.date * 1000);
  const time = date.toLocaleTimeString('fr-FR');
  return (
    <Entry>
      <View style={styles.head}>
        <Text size="date" weight="bold" color="quiet">
          {entry.type}
        </Text>
        <Text size="date" color="quiet">
          {hasDay ? `${date.toLocaleDateString('fr-FR')} ${time}` : time}
        </Text>
      </View>
      <Text color={inkOf(entry.color)}>{entry.text}</Text>
    </Entry>
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', justifyContent: 'space-between' },
});
