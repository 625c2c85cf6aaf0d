import { Image } from 'expo-image';
import { StyleSheet } from 'react-native';
import type { ArtProps } from './Art.types';
import { useArt } from './useArt';

export function Art({ name, size, style, label }: ArtProps) {
  return (
    <Image
      source={useArt(name)}
      style={[{ width: size, height: size }, style]}
      contentFit={StyleSheet.flatten(style)?.objectFit ?? 'contain'}
      alt={label ?? ''}
    />
  );
}
