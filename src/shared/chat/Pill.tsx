import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Gradient } from '../../platform/Gradient';
import { inRow } from '../ui/inRow';
import { Box, Tap, Words } from '../ui/Light';
import { fonts, sizes } from '../ui/Text';
import { useColors } from '../ui/theme';
import { cardGround } from './looks';

interface PillProps {
  label?: string;
  /** What it held is gone: no colour, and nothing to press. */
  spent?: boolean;
  onPress?: () => void;
  onHold?: () => void;
  children: ReactNode;
}

/** Something in a chat that opens elsewhere: a content, a profile, a photo to be seen once. */
export function Pill({ label, spent, onPress, onHold, children }: PillProps) {
  const { borderColor } = useColors();
  return (
    <Tap
      label={label}
      onPress={spent ? undefined : onPress}
      onHold={onHold}
      style={[styles.pill, spent && { backgroundColor: borderColor }]}
    >
      {!spent && <Gradient colors={cardGround} angle={90} style={styles.ground} />}
      {children}
    </Tap>
  );
}

interface PillWordsProps {
  title: string;
  text?: string;
  spent?: boolean;
}

export function PillWords({ title, text, spent }: PillWordsProps) {
  const { active } = useColors();
  const ink = { color: spent ? active : 'white' };
  return (
    <Box style={styles.words}>
      <Words lines={1} style={[styles.title, ink]}>
        {title}
      </Words>
      {text && (
        <Words lines={1} style={[sizes.date, ink]}>
          {text}
        </Words>
      )}
    </Box>
  );
}

const styles = StyleSheet.create({
  pill: {
    ...inRow(8),
    justifyContent: 'center',
    minWidth: 150,
    minHeight: 50,
    paddingVertical: 3,
    paddingHorizontal: 14,
    borderRadius: 15,
    overflow: 'hidden',
    zIndex: 0,
  },
  // A face has no place of its own above it.
  ground: { ...StyleSheet.absoluteFill, zIndex: -1 },
  words: { flexShrink: 1 },
  title: { ...sizes.card, ...fonts.semi },
});
