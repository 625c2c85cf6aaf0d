import type { ImageStyle, StyleProp } from 'react-native';

export interface BitmapProps {
  /** Its address, or a file of the app's own. */
  source: string | number | undefined;
  /** What it shows, for those who can't see it; a picture without one is decoration. */
  label?: string;
  fit?: 'cover' | 'contain';
  /** How far its colours run into each other. */
  blur?: number;
  /** In pixels, once it is there. */
  onSize?: (size: { width: number; height: number }) => void;
  /** It is there, and doesn't move. */
  onStill?: () => void;
  /** It doesn't come. `isGone`: it isn't the line, there is none at that address. */
  onMissing?: (isGone: boolean) => void;
  style?: StyleProp<ImageStyle>;
}
