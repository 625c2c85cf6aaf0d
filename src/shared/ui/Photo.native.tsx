import { Image } from 'expo-image';
import type { PhotoProps } from './Photo.types';

/** A picture from the service or the phone. */
export function Photo({ source, style, label, fit = 'cover', blur, onMissing }: PhotoProps) {
  return (
    <Image
      source={source}
      style={style}
      contentFit={fit}
      blurRadius={blur}
      alt={label ?? ''}
      recyclingKey={source}
      onError={onMissing}
    />
  );
}
