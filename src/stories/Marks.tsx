import { StyleSheet, View } from 'react-native';
import { Motion } from '../shared/ui/Motion';

/** One a story, filled up to the one shown. */
export function Marks({ count, place }: { count: number; place: number }) {
  return (
    <View role="progressbar" aria-valuetext={`${place + 1} / ${count}`} style={styles.row}>
      {Array.from({ length: count }, (_, mark) => (
        <View key={mark} style={styles.mark}>
          {mark <= place && <Motion motion="fill" style={styles.full} />}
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
    backgroundColor: 'rgba(255,255,255,.35)',
    // White pictures would hide them.
    boxShadow: '0px 0px 2px rgba(0,0,0,.5)',
  },
  full: { flex: 1, backgroundColor: 'white' },
});
