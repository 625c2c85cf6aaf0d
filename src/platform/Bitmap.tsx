import { Image } from 'expo-image';
import type { BitmapProps } from './Bitmap.types';

/** A picture, on pages that show what phones show. */
export function Bitmap({
  source,
  label = '',
  fit = 'cover',
  blur,
  onSize,
  onStill,
  onMissing,
  style,
}: BitmapProps) {
  return (
    <Image
      source={source}
      recyclingKey={source === undefined ? null : String(source)}
      alt={label}
      contentFit={fit}
      blurRadius={blur}
      onLoad={({ source: { width, height, isAnimated } }) => {
        onSize?.({ width, height });
        if (!isAnimated) onStill?.();
      }}
      onError={() => onMissing?.(navigator.onLine)}
      style={style}
    />
  );
}
