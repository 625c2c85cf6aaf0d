import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { randomBetween } from '../../../app/helpers';
import { useStore } from '../../../app/store/store';
import { Moving } from '../../../app/ui/Moving';
import { Text } from '../../../app/ui/Text';
import { useSteps } from '../useSteps';

/** Confetti falls over Home on the member's birthday, once a stay. */
export function Birthday() {
  const birthdate = useStore((state) => state.profileUpdate.userInfos.birthdate.int);
  return birthdate && isToday(birthdate) ? <Confetti /> : null;
}

/** Year, month and day, as 2001-12-31. */
function isToday(date: string): boolean {
  const now = new Date();
  const [, month, day] = date.split('-').map(Number);
  return month === now.getMonth() + 1 && day === now.getDate();
}

const moments = [5000, 5050, 11_050];

function Confetti() {
  const { width, height } = useWindowDimensions();
  const step = useSteps(moments);
  const [pieces] = useState(() =>
    Array.from({ length: 30 }, () => ({
      left: randomBetween(0, width - 20),
      time: randomBetween(3500, 6000),
    })),
  );
  if (step === 0 || step === moments.length) return null;
  return (
    <View style={styles.sky}>
      {pieces.map(({ left, time }, place) => (
        <Moving
          key={place}
          over={time}
          style={[styles.piece, { left, transform: [{ translateY: step === 1 ? -100 : height }] }]}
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
