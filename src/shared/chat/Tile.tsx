import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Box, Tap } from '../ui/Light';
import { Photo } from '../ui/Photo';
import { Sign } from '../ui/Sign';
import { useColors } from '../ui/theme';
import { disc } from '../ui/disc';

interface TileProps {
  source: string;
  /** What it shows, or does. */
  label: string;
  /** A moving preview, which opens the film. */
  film?: boolean;
  onPress?: () => void;
  onHold?: () => void;
  /** Over it. */
  children?: ReactNode;
}

/** A photo, a GIF or a film in a chat. Its size is known before it comes, so nothing jumps. */
export function Tile({ source, label, film, onPress, onHold, children }: TileProps) {
  const { borderColor } = useColors();
  return (
    <Tap label={label} onPress={onPress} onHold={onHold} style={styles.tile}>
      <Photo source={source} style={[styles.photo, { backgroundColor: borderColor }]} />
      {film && (
        <Box style={styles.veil}>
          <Box style={styles.play}>
            <Sign name="play" style={styles.sign} />
          </Box>
        </Box>
      )}
      {children}
    </Tap>
  );
}

const styles = StyleSheet.create({
  tile: { width: 156, height: 190 },
  photo: { width: '100%', height: '100%', borderRadius: 7 },
  veil: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 7,
    backgroundColor: 'rgba(0,0,0,.25)',
  },
  play: { ...disc(48), backgroundColor: 'rgba(0,0,0,.45)' },
  sign: { fontSize: 28, lineHeight: 28, color: 'white' },
});
