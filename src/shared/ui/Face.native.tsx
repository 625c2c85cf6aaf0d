/*
 * Draws a round picture with an optional ring and dashed outline as layers centred in a box of the
 * picture's own size, so that the rings stick out without moving what stands beside them. A veiled
 * face is returned first, without either.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Bitmap } from '../../platform/Bitmap';
import { Gradient } from '../../platform/Gradient';
import { getMediaURL } from '../net/medias';
import { nextLine } from '../state/signals';
import type { FaceProps } from './Face.types';
import { measure } from './Face.types';
import { Box } from './Light';
import { useColors } from './theme';
import { Veiled } from './Veiled';

export function Face({ picture, size, ring, bold, dashes, label, veiled, style }: FaceProps) {
  const { backgroundColor, borderColor } = useColors();
  const source = getMediaURL('users/avatars/', picture || 'default.png');
  // Holds the source that failed, not a yes or no, so another picture is tried at once without a
  // reset.
  const [missing, setMissing] = useState('');
  const width = measure(size, bold);
  const room = ring ? width.ring : 0;
  // A 48 wide face with a plain ring gets a box of 52. The gap of 2 is a border inside the 48 and
  // leaves 44 for the picture.
  const box = size + 2 * room;
  const around = { position: 'absolute', width: box, height: box, borderRadius: box / 2 } as const;

  const place = { width: size, height: size, borderRadius: size / 2, backgroundColor: borderColor };
  if (veiled) return <Veiled source={source} blur={size / 4} style={[place, style]} />;

  const face = (
    <Bitmap
      source={missing === source ? nobody : source}
      onMissing={(isGone) => {
        setMissing(source);
        // If it isn't gone for good, clearing the note once nextLine resolves puts the source
        // back, which tries it again.
        if (!isGone) void nextLine().then(() => setMissing(''));
      }}
      label={label}
      style={[
        place,
        {
          borderWidth: ring ? width.gap : 0,
          borderColor: ring === 'none' ? 'transparent' : backgroundColor,
        },
        !ring && !dashes && style,
      ]}
    />
  );
  // Only here does the face itself carry the caller's style; otherwise the box below takes it, so
  // it isn't applied twice.
  if (!ring && !dashes) return face;

  return (
    <Box style={[styles.place, { width: size, height: size }, style]}>
      {dashes && (
        <Box
          style={[
            around,
            {
              outlineColor: dashes,
              outlineStyle: 'dashed',
              outlineWidth: width.dash,
              outlineOffset: ring ? 2 : 1,
            },
          ]}
        />
      )}
      {ring && ring !== 'none' && 'moving' in ring && (
        <Bitmap source={ring.moving} style={around} />
      )}
      {ring && ring !== 'none' && !('moving' in ring) && <Gradient colors={ring} style={around} />}
      {face}
    </Box>
  );
}

/** A plain shape, for a picture that can't be shown. */
const nobody: number = require('./nobody.svg');

const styles = StyleSheet.create({
  place: { alignItems: 'center', justifyContent: 'center' },
});
