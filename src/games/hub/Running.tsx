import { StyleSheet, View } from 'react-native';
import { Gradient } from '../../platform/Gradient';
import { pushScreen } from '../../shared/open/navigation';
import { useStore } from '../../shared/state/store';
import { inRow } from '../../shared/ui/inRow';
import { Motion } from '../../shared/ui/Motion';
import { Orbs } from '../../shared/ui/Orbs';
import { Picture } from '../../shared/ui/pictures/Picture';
import { Squeeze } from '../../shared/ui/Squeeze';
import { Text } from '../../shared/ui/Text';
import { textShadow } from '../../shared/ui/textShadow';
import { useTexts } from '../../shared/words/texts';
import { TovreGame } from '../texts';
import type { ComingEvent, RunningEvent } from './events';
import { events, runningEvents } from './events';

interface RunningProps {
  coming: readonly ComingEvent[];
  /** The phone leaves little room. */
  low: boolean;
}

/** What goes on now stays in sight at the foot of the tab. */
export function Running({ coming, low }: RunningProps) {
  const { eventCurrent } = useTexts(TovreGame);
  const flags = useStore((state) => state.mainReducer);
  const rows = runningEvents(coming, flags);
  if (!rows.length) return null;
  return (
    <View style={styles.box}>
      <Text size="heading" role="heading" style={styles.heading}>
        {eventCurrent}
      </Text>
      {rows.map((row) => (
        <View key={row[0]!.type} style={[styles.row, { height: low ? 56 : 100 }]}>
          {row.map((event) => (
            <Banner key={event.type} event={event} narrow={row.length > 1} />
          ))}
        </View>
      ))}
    </View>
  );
}

function Banner({ event: { type, says }, narrow }: { event: RunningEvent; narrow: boolean }) {
  const words = useTexts(TovreGame);
  const { title, colors, picture, screen } = events[type]!;
  const status = (
    <Text size="username" numberOfLines={1} style={styles.white}>
      {words[says]}
    </Text>
  );
  return (
    <Squeeze
      accessibilityLabel={`${title}, ${words[says]}`}
      onPress={() => pushScreen(screen)}
      style={styles.banner}
    >
      <Gradient colors={colors} angle={100} style={[styles.ground, narrow && styles.narrow]}>
        <Orbs />
        <Picture name={picture} size={narrow ? 34 : 48} />
        <View style={styles.words}>
          <Text size="heading" numberOfLines={1} style={styles.white}>
            {title}
          </Text>
          {type === 'vuzidirizo' ? status : <Motion motion="pulse">{status}</Motion>}
        </View>
      </Gradient>
    </Squeeze>
  );
}

const styles = StyleSheet.create({
  box: { gap: 7, paddingHorizontal: 8, paddingBottom: 8 },
  heading: { marginTop: 6, marginHorizontal: 4 },
  row: { flexDirection: 'row', gap: 7 },
  banner: { flex: 1, borderRadius: 15, overflow: 'hidden' },
  ground: { flex: 1, ...inRow(16), paddingHorizontal: 20 },
  narrow: { gap: 8, paddingHorizontal: 10 },
  words: { flex: 1 },
  white: { color: 'white', ...textShadow(0, 1, 3, 'rgba(0,0,0,.45)') },
});
