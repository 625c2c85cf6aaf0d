import { getMediaURL } from '../net/medias';
import type { FaceProps } from './Face.types';
import { measure } from './Face.types';
import { Img } from './Img';
import { useColors } from './theme';

/** A member's picture, with its rings: one element, since every row of every list has it. */
export function Face({ picture, size, ring, dashes, label, veiled, style }: FaceProps) {
  const { backgroundColor, borderColor } = useColors();
  const width = measure(size);
  const room = ring ? width.ring : 0;
  const box = size + 2 * room;

  // From the front: the place of the picture, the gap around it, the ring.
  const grounds = [`linear-gradient(${borderColor},${borderColor}) content-box`];
  if (ring && ring !== 'none') {
    grounds.push(
      `linear-gradient(${backgroundColor},${backgroundColor}) padding-box`,
      'moving' in ring
        ? `url("${ring.moving}") center / 100% 100% border-box`
        : `linear-gradient(${ring.join()}) border-box`,
    );
  }
  const dashed = dashes && {
    outlineColor: dashes,
    outlineStyle: 'dashed',
    outlineWidth: width.dash,
    outlineOffset: ring ? 2 : 1,
  };

  return (
    <Img
      source={getMediaURL('users/avatars/', picture || 'default.png')}
      missing={nobody}
      label={label}
      style={[
        {
          width: box,
          height: box,
          flexShrink: 0,
          boxSizing: 'border-box',
          borderRadius: box / 2,
          objectFit: 'cover',
          margin: -room,
          padding: ring ? width.gap : 0,
          border: `${room}px solid transparent`,
          background: grounds.join(),
        },
        dashed,
        veiled && { filter: `blur(${size / 4}px)` },
        style,
      ]}
    />
  );
}

/** A plain shape, for a picture that can't be shown. */
const nobody = `data:image/svg+xml,${encodeURIComponent(
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 48 48">
    <path fill="#cfc4d6" d="M0 0h48v48H0z"/>
    <path fill="#fff" d="M24 11a8.500 8.500 0 1 1 0 17 8.500 8.500 0 0 1 0-17zM6 48c0-10 8-16 18-16s18 6 18 16z"/>
  </svg>`,
)}`;
