import { Image } from 'expo-image';
import type { ArtProps } from './Art.types';
import { useArt } from './useArt';

export function Art({ name, size, style, label }: ArtProps) {
  return (
    <Image
      source={useArt(name)}
      style={[{ width: size, height: size }, style]}
      contentFit="contain"
      alt={label ?? ''}
    />
  );
}
