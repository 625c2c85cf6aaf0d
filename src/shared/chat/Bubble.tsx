import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Gradient } from '../../platform/Gradient';
import { Ground } from '../ui/Light';
import { useColors } from '../ui/theme';
import { chatLooks, ownGround } from './looks';

interface BubbleProps {
  own: boolean;
  onPress?: () => void;
  onHold?: () => void;
  children: ReactNode;
}

/** What somebody wrote. */
export function Bubble({ own, onPress, onHold, children }: BubbleProps) {
  const colors = useColors();
  const looks = chatLooks(colors);
  return (
    <Ground
      onPress={onPress}
      onHold={onHold}
      style={[styles.bubble, own ? looks.own : looks.theirs]}
    >
      {own && <Gradient colors={ownGround(colors)} angle={90} style={[styles.ground, looks.own]} />}
      {children}
    </Ground>
  );
}

const styles = StyleSheet.create({
  bubble: { paddingVertical: 10, paddingHorizontal: 15, borderRadius: 20 },
  ground: { ...StyleSheet.absoluteFill, borderRadius: 20 },
});
