import type { ReactElement } from 'react';
import { use, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Covered } from '../../shared/ui/Motion.types';
import { Moving } from '../../shared/ui/Moving';

/** Things of a game that come up one after the other, and begin again. */
export function Pieces({ of }: { of: readonly ReactElement[] }) {
  const shown = of.slice(0, 4);
  const steps = shown.length + 3;
  const [step, setStep] = useState(0);
  const rests = use(Covered);
  useEffect(() => {
    if (rests) return;
    const timer = setInterval(() => setStep((now) => (now + 1) % steps), 500);
    return () => clearInterval(timer);
  }, [steps, rests]);

  return (
    <View aria-hidden style={styles.row}>
      {shown.map((piece, place) => (
        <Moving
          key={place}
          over={place < step ? 250 : 0}
          pace="springy"
          style={[styles.piece, { transform: [{ scale: place < step ? 1 : 0 }] }]}
        >
          {piece}
        </Moving>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12 },
  piece: { width: 45, height: 45, alignItems: 'center', justifyContent: 'center' },
});
