import { StyleSheet } from 'react-native';
import { Bitmap } from '../../../platform/Bitmap';
import type { ArtProps } from './Art.types';
import { useArt } from './useArt';

export function Art({ name, size, style, label }: ArtProps) {
  const fit = StyleSheet.flatten(style)?.objectFit === 'cover' ? 'cover' : 'contain';
  return (
    <Bitmap
      source={useArt(name)}
      style={[{ width: size, height: size }, style]}
      fit={fit}
      label={label}
    />
  );
}
