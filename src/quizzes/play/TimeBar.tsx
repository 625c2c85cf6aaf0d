import { StyleSheet, View } from 'react-native';
import { useSteps } from '../../shared/basics/useSteps';
import { Moving } from '../../shared/ui/Moving';
import { useTexts } from '../../shared/words/texts';
import { Party } from '../texts';
import type { Clock } from './answering';

/** A moment to be seen as it is before it runs. */
const start = [40];

/** Runs down to nothing; give it the clock's key. */
export function TimeBar({ clock: { left, of } }: { clock: Clock }) {
  const { timeLeft } = useTexts(Party);
  const runs = useSteps(start) > 0;
  const gone = runs ? 1 : 1 - Math.min(1, left / of);
  return (
    <View role="timer" aria-label={timeLeft} style={styles.line}>
      <Moving
        over={runs ? left : 0}
        pace="even"
        style={[styles.bar, { transform: [{ translateX: `${-100 * gone}%` }] }]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  line: {
    alignSelf: 'stretch',
    height: 6,
    borderRadius: 3,
    backgroundColor: 'rgba(255,255,255,.3)',
    overflow: 'hidden',
  },
  bar: { height: 6, borderRadius: 3, backgroundColor: 'white' },
});
