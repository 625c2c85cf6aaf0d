import { Image } from 'expo-image';
import type { PhotoProps } from './Photo.types';

/** A picture from the service or the phone. */
export function Photo({
  source,
  style,
  label,
  fit = 'cover',
  blur,
  onSize,
  onMissing,
}: PhotoProps) {
  return (
    <Image
      source={source}
      style={style}
      contentFit={fit}
      blurRadius={blur}
      alt={label ?? ''}
      recyclingKey={source}
      onLoad={onSize && (({ source: { width, height } }) => onSize({ width, height }))}
      onError={onMissing}
    />
  );
}
