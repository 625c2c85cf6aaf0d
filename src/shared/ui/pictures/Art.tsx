import { unstable_createElement as createElement } from 'react-native-web';
import { framed } from '../dress';
import type { ArtProps } from './Art.types';
import { useArt } from './useArt';

const nothing = 'data:image/gif;base64,R0lGODlhAQABAIAAAAAAAP///yH5BAEAAAAALAAAAAABAAEAAAIBRAA7';

/** A drawing of the app's own. */
export function Art({ name, size, style, label }: ArtProps) {
  const file = useArt(name);
  return createElement('img', {
    src: file ? String(file) : nothing,
    alt: label ?? '',
    draggable: false,
    style: [framed, { width: size, height: size, objectFit: 'contain', flexShrink: 0 }, style],
  });
}
