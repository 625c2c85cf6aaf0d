import { StyleSheet, View } from 'react-native';
import { Motion } from '../shared/ui/Motion';
import { useColors } from '../shared/ui/theme';

/** One a story, filled up to the one shown. */
export function Marks({ count, place }: { count: number; place: number }) {
  const { loader, backgroundColor } = useColors();
  return (
    <View role="progressbar" aria-valuetext={`${place + 1} / ${count}`} style={styles.row}>
      {Array.from({ length: count }, (_, mark) => (
        <View key={mark} style={[styles.mark, { backgroundColor }]}>
          {mark <= place && (
            <Motion motion="fill" style={[styles.full, { backgroundColor: loader }]} />
          )}
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 4, height: 3, marginBottom: 4, pointerEvents: 'none' },
  mark: {
    flex: 1,
    borderRadius: 2,
    overflow: 'hidden',
    // Dark themes would lose them on dark pictures.
    boxShadow: '0px 0px 0px 0.5px rgba(255,255,255,.5)',
  },
  full: { flex: 1 },
});
