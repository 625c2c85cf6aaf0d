import { useState } from 'react';
import { unstable_createElement as createElement } from 'react-native-web';
import type { PhotoProps } from './Photo.types';

const nothing = 'data:image/gif;base64,R0lGODlhAQABAIAAAAAAAP///yH5BAEAAAAALAAAAAABAAEAAAIBRAA7';

/** A picture from the service or the phone: one element, since a feed holds hundreds. */
export function Photo({ source, style, label, fit = 'cover' }: PhotoProps) {
  const [broken, setBroken] = useState('');
  return createElement('img', {
    // A new element for a new picture: the former one never shows under another name.
    key: source,
    // Of one that doesn't come, its ground stays.
    src: broken === source ? nothing : source,
    alt: label ?? '',
    decoding: 'async',
    draggable: false,
    onError: () => setBroken(source),
    style: [{ objectFit: fit }, style],
  });
}
