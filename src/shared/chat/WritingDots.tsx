import { StyleSheet } from 'react-native';
import { Announced } from '../ui/Announced';
import { Dots } from '../ui/Dots';
import { useColors } from '../ui/theme';
import { chatLooks } from './looks';

/** Somebody writes right now: three dots, one after the other. */
export function WritingDots({ label }: { label: string }) {
  const colors = useColors();
  return (
    <Announced role="status" aria-label={label} style={[styles.bubble, chatLooks(colors).theirs]}>
      <Dots color={colors.active} />
    </Announced>
  );
}

const styles = StyleSheet.create({
  bubble: { flexDirection: 'row', height: 41, paddingHorizontal: 16, borderRadius: 20 },
});
