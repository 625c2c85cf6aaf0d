import { StyleSheet, View } from 'react-native';
import { Text } from '../../shared/ui/Text';
import type { Counts } from './counts';

const shown = (count: number | undefined) => count?.toLocaleString('fr-FR') ?? '';

interface FiguresProps {
  stats?: Counts['stats'];
  showsRevenue: boolean;
}

/** How the service is doing, today and yesterday. */
export function Figures({ stats, showsRevenue }: FiguresProps) {
  return (
    <View style={styles.figures}>
      <Figure
        title="Inscrits"
        value={shown(stats?.allUsers)}
        parts={[
          ['Auj.', shown(stats?.registeredToday)],
          ['Hier', shown(stats?.registeredYesterday)],
        ]}
      />
      <Figure
        title="Connectés"
        color="rgb(120,236,140)"
        value={shown(stats?.nbConnected)}
        parts={[
          ['Auj.', shown(stats?.nbConnectedToday)],
          ['Hier', shown(stats?.nbConnectedYesterday)],
          ['Max', shown(stats?.maxConnectedToday)],
          ['Max Hier', shown(stats?.maxConnectedYesterday)],
        ]}
      />
      {showsRevenue && (
        <Figure
          title="Revenus"
          value={`${shown(stats?.winTotal)}€`}
          parts={[
            ['Auj.', `${shown(stats?.winDay)}€`],
            ['Hier', `${shown(stats?.winYesterday)}€`],
          ]}
        />
      )}
    </View>
  );
}

interface FigureProps {
  title: string;
  value: string;
  color?: string;
  parts: [label: string, value: string][];
}

function Figure({ title, value, color = 'white', parts }: FigureProps) {
  return (
    <View style={styles.figure}>
      <View style={styles.main}>
        <Text size="username" weight="semi" color={color}>
          {title}
        </Text>
        <Text size="screen" color="white">
          {value}
        </Text>
      </View>
      <View style={styles.parts}>
        {parts.map(([label, part]) => (
          <View key={label} style={styles.part}>
            <Text size="date" color="white">
              {label}
            </Text>
            <Text size="name" color="white">
              {part}
            </Text>
          </View>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  figures: { gap: 10 },
  figure: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 76,
    padding: 16,
    borderRadius: 15,
    backgroundColor: 'rgba(255,255,255,.1)',
  },
  main: { flex: 1 },
  parts: { flexDirection: 'row', flexWrap: 'wrap', width: 150, rowGap: 6 },
  part: { width: '50%', alignItems: 'flex-end' },
});
