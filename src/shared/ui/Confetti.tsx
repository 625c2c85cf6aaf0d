import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { randomBetween } from '../basics/chance';
import { useSteps } from '../basics/useSteps';
import { Moving } from './Moving';
import { Text } from './Text';

/** There above the screen, then on their way, then gone. */
const moments = [50, 6050];

/** Falls once over the whole screen: somebody's birthday. */
export function Confetti() {
  const { width, height } = useWindowDimensions();
  const step = useSteps(moments);
  const [pieces] = useState(() =>
    Array.from({ length: 30 }, () => ({
      left: randomBetween(0, width - 20),
      time: randomBetween(3500, 6000),
    })),
  );
  if (step === moments.length) return null;
  return (
    <View style={styles.sky}>
      {pieces.map(({ left, time }, place) => (
        <Moving
          key={place}
          over={time}
          style={[styles.piece, { left, transform: [{ translateY: step === 0 ? -100 : height }] }]}
        >
          <Text style={styles.emoji}>🎉</Text>
        </Moving>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  sky: { ...StyleSheet.absoluteFill, overflow: 'hidden', pointerEvents: 'none' },
  piece: { position: 'absolute', top: 0 },
  emoji: { fontSize: 25, lineHeight: 32 },
});
