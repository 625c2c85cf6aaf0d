import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Bitmap } from '../../platform/Bitmap';
import { Box } from './Light';
import type { VeiledProps } from './Veiled.types';

/** Android blurs no picture that moves: a face shows once it is known to stand still, or not at all. */
export function Veiled({ source, blur, style }: VeiledProps) {
  const [still, setStill] = useState('');
  return (
    <Box style={[style, styles.place]}>
      <Bitmap
        source={source}
        blur={blur}
        onStill={() => setStill(source)}
        style={[styles.whole, still !== source && styles.unseen]}
      />
    </Box>
  );
}

const styles = StyleSheet.create({
  place: { overflow: 'hidden' },
  whole: { width: '100%', height: '100%' },
  unseen: { opacity: 0 },
});
