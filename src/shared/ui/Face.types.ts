import type { ImageStyle, StyleProp } from 'react-native';

export interface FaceProps {
  /** The file of the picture, as the member's record names it. */
  picture: string;
  /** How wide it is; the rings lie around it and take no room. */
  size: number;
  ring?: Ring;
  /** The ring itself is to be looked at, where it is chosen or sold: it is three times as thick. */
  bold?: boolean;
  /** The dashed ring of a member with stories. */
  dashes?: string;
  /** Who it is, where no name stands beside it. */
  label?: string;
  /** Blurred, so that nobody can tell who it is. */
  veiled?: boolean;
  style?: StyleProp<ImageStyle>;
}

/** Two colours, top to bottom, or a moving picture. "none" keeps the room of a ring. */
export type Ring = readonly [string, string] | { moving: string } | 'none';

/** Thicknesses of a face of this size, from its edge outwards. */
export function measure(size: number, bold = false) {
  const large = size > 60;
  return { gap: large ? 0 : 2, ring: bold ? 7 : large ? 2.5 : 2, dash: large ? 2 : 1 };
}
