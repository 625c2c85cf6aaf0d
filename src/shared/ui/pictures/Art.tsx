import { dress, framed } from '../dress';
import { sameLook } from '../sameLook';
import type { ArtProps } from './Art.types';
import { useArt } from './useArt';

const nothing = 'data:image/gif;base64,R0lGODlhAQABAIAAAAAAAP///yH5BAEAAAAALAAAAAABAAEAAAIBRAA7';

/** A drawing of the app's own. */
export function Art({ name, size, style, label }: ArtProps) {
  const file = useArt(name);
  return (
    <img
      src={file ? String(file) : nothing}
      alt={label ?? ''}
      draggable={false}
      {...dress(framed, whole(size), style)}
    />
  );
}

const whole = sameLook((size: number) => ({
  width: size,
  height: size,
  objectFit: 'contain' as const,
  flexShrink: 0,
}));
