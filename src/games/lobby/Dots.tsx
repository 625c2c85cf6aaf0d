import type { ViewStyle } from 'react-native';
import { StyleSheet, View } from 'react-native';
import { Motion } from '../../shared/ui/Motion';

/** Somebody is still to come. */
export function Dots({ size }: { size: number }) {
  const dot = { width: size, height: size, borderRadius: size / 2 };
  return (
    <View aria-hidden style={[styles.dots, { gap: size * 0.8 }]}>
      {['0ms', '200ms', '400ms'].map((animationDelay) => (
        <Motion
          key={animationDelay}
          motion="hop"
          style={[styles.dot, dot, { animationDelay } as ViewStyle]}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  dots: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  dot: { backgroundColor: 'white' },
});
