import type { StyleProp, TextStyle } from 'react-native';
import { Glyph } from './Glyph';
import type { IconName } from './glyphs';
import { glyphs } from './glyphs';
import type { Paint } from './pictures';

export interface IconProps {
  name: IconName;
  size?: number;
  color?: Paint;
  style?: StyleProp<TextStyle>;
  label?: string;
}

/** An icon by its own name, where the screen names no picture. */
export function Icon({ name, size = 24, ...rest }: IconProps) {
  return <Glyph text={glyphs[name]} size={size} {...rest} />;
}
