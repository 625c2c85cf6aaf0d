import type { ReactNode } from 'react';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import { Followed } from '../shared/ui/Followed';
import type { Spot } from '../shared/ui/Followed.types';
import { home } from '../shared/ui/Followed.types';

interface PullAwayProps {
  onAway: () => void;
  children: ReactNode;
}

/** Follows the finger down, and is gone. What lies in it leaves that way free by `touchAction`. */
export function PullAway({ onAway, children }: PullAwayProps) {
  const { height } = useWindowDimensions();
  const [isGone, setGone] = useState(false);
  const leave = useEffectEvent(onAway);
  useEffect(() => {
    if (!isGone) return undefined;
    const end = setTimeout(() => leave(), 150);
    return () => clearTimeout(end);
  }, [isGone]);

  return (
    <Followed
      way="down"
      at={isGone ? { ...home, y: height } : home}
      within={downwards}
      onThrown={() => setGone(true)}
      disabled={isGone}
      role="dialog"
      aria-modal
      aria-label="Stories"
      style={styles.area}
    >
      {children}
    </Followed>
  );
}

function downwards({ y }: Spot): Spot {
  'worklet';
  return { ...home, y: Math.max(0, y) };
}

const styles = StyleSheet.create({
  area: { flex: 1, backgroundColor: 'black', overflow: 'hidden' },
});
