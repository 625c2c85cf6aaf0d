import { getMediaURL } from '../net/medias';
import type { FaceProps } from './Face.types';
import { measure } from './Face.types';
import { Img } from './Img';
import { sameLook } from './sameLook';
import { useColors } from './theme';
import { Veiled } from './Veiled';

/** A member's picture, with its rings: one element, since every row of every list has it. */
export function Face({ picture, size, ring, bold, dashes, label, veiled, style }: FaceProps) {
  const { backgroundColor, borderColor } = useColors();
  const source = getMediaURL('users/avatars/', picture || 'default.png');
  const look = lookOf({ size, ring, bold, dashes, ground: backgroundColor, place: borderColor });
  if (veiled) return <Veiled source={source} blur={size / 4} style={[look, style]} />;
  return <Img source={source} missing={nobody} label={label} style={[look, style]} />;
}

interface Rings extends Pick<FaceProps, 'size' | 'ring' | 'bold' | 'dashes'> {
  /** Colours of the gap around the picture, and of its place while it loads. */
  ground: string;
  place: string;
}

const lookOf = sameLook(({ size, ring, bold, dashes, ground, place }: Rings): object => {
  const width = measure(size, bold);
  const room = ring ? width.ring : 0;
  const box = size + 2 * room;
  // From the front: the place of the picture, the gap around it, the ring.
  const layers = [['content-box', `linear-gradient(${place},${place})`]];
  if (ring && ring !== 'none') {
    layers.push(
      ['padding-box', `linear-gradient(${ground},${ground})`],
      [
        'border-box',
        'moving' in ring ? `url("${ring.moving}")` : `linear-gradient(${ring.join()})`,
      ],
    );
  }
  const areas = layers.map(([area]) => area).join();
  return {
    width: box,
    height: box,
    flexShrink: 0,
    boxSizing: 'border-box',
    borderRadius: box / 2,
    objectFit: 'cover',
    margin: -room,
    padding: ring ? width.gap : 0,
    borderWidth: room,
    borderStyle: 'solid',
    borderColor: 'transparent',
    backgroundImage: layers.map(([, image]) => image).join(),
    backgroundOrigin: areas,
    // By its first name: the style sheet takes no areas under the other.
    WebkitBackgroundClip: areas,
    backgroundSize: '100% 100%',
    ...(dashes && {
      outlineColor: dashes,
      outlineStyle: 'dashed',
      outlineWidth: width.dash,
      outlineOffset: ring ? 2 : 1,
    }),
  };
});

/** A plain shape, for a picture that can't be shown. */
const nobody = `data:image/svg+xml,${encodeURIComponent(
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 48 48">
    <path fill="#cfc4d6" d="M0 0h48v48H0z"/>
    <path fill="#fff" d="M24 11a8.500 8.500 0 1 1 0 17 8.500 8.500 0 0 1 0-17zM6 48c0-10 8-16 18-16s18 6 18 16z"/>
  </svg>`,
)}`;
