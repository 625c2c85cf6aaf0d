import type { ViewStyle } from 'react-native';
import { StyleSheet } from 'react-native';
import { Announced } from '../ui/Announced';
import { inRow } from '../ui/inRow';
import { Motion } from '../ui/Motion';
import { useColors } from '../ui/theme';
import { chatLooks } from './looks';

/** Somebody writes right now: three dots, one after the other. */
export function WritingDots({ label }: { label: string }) {
  const colors = useColors();
  return (
    <Announced role="status" aria-label={label} style={[styles.bubble, chatLooks(colors).theirs]}>
      {['0ms', '250ms', '500ms'].map((animationDelay) => (
        <Motion
          key={animationDelay}
          motion="hop"
          style={[styles.dot, { backgroundColor: colors.active, animationDelay } as ViewStyle]}
        />
      ))}
    </Announced>
  );
}

const styles = StyleSheet.create({
  bubble: { ...inRow(5), height: 41, paddingHorizontal: 16, borderRadius: 20 },
  dot: { width: 7, height: 7, borderRadius: 4 },
});
