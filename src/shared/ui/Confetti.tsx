import type { ReactNode } from 'react';
import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { wantsCalm } from '../../platform/reducedMotion';
import { randomBetween } from '../basics/chance';
import { useSteps } from '../basics/useSteps';
import { Moving } from './Moving';
import { Text } from './Text';

/** There above the screen, then on their way, then gone. */
const moments = [50, 6050];

interface ConfettiProps {
  count?: number;
  /** One of them, 25 wide; without it a party popper. */
  piece?: ReactNode;
  /** How many milliseconds they fall, from the fastest to the slowest. */
  over?: readonly [number, number];
}

/** Falls once over the whole screen: somebody's birthday, or what they have won. */
export function Confetti({ count = 30, piece, over: [least, most] = [3500, 6000] }: ConfettiProps) {
  const { width, height } = useWindowDimensions();
  const step = useSteps(moments);
  const [pieces] = useState(() =>
    Array.from({ length: wantsCalm() ? 0 : count }, () => ({
      left: randomBetween(0, width - 20),
      time: randomBetween(least, most),
    })),
  );
  if (step === moments.length) return null;
  return (
    <View aria-hidden style={styles.sky}>
      {pieces.map(({ left, time }, place) => (
        <Moving
          key={place}
          over={time}
          style={[
            styles.piece,
            { left, transform: [{ translateY: step === 0 ? -100 : height + 20 }] },
          ]}
        >
          {piece ?? <Text style={styles.emoji}>🎉</Text>}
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
