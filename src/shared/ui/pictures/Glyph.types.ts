import type { StyleProp, TextStyle } from 'react-native';
import type { Paint } from './pictures';

export interface GlyphProps {
  /** One character: of the icon font, or an emoji. */
  text: string;
  emoji?: boolean;
  size: number;
  color?: Paint;
  style?: StyleProp<TextStyle>;
  /** What it says, for those who can't see it; without one it is decoration. */
  label?: string;
}
