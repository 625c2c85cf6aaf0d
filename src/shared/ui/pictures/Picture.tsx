import type { ImageStyle, StyleProp, TextStyle } from 'react-native';
import { View } from 'react-native';
import { Art } from './Art';
import { Glyph } from './Glyph';
import { glyphs } from './glyphs';
import type { Paint, PictureName } from './pictures';
import { useDrawing } from './useDrawing';

export interface PictureProps {
  name: PictureName;
  size?: number;
  /** For an icon on a ground of its own; drawings and emoji keep their colours. */
  color?: Paint;
  style?: StyleProp<TextStyle & ImageStyle>;
  /** What it says, for those who can't see it; without one it is decoration. */
  label?: string;
}

/** Any picture of the app by its name. */
export function Picture({ name, size = 25, color, style, label }: PictureProps) {
  const drawing = useDrawing(name);
  if (!drawing) return <View style={[{ width: size, height: size }, style as object]} />;
  if ('art' in drawing) return <Art name={drawing.art} size={size} style={style} label={label} />;
  if ('emoji' in drawing) {
    return <Glyph emoji text={drawing.emoji} size={size} style={style} label={label} />;
  }
  return (
    <Glyph
      text={glyphs[drawing.icon]}
      size={size}
      color={color ?? drawing.color}
      style={style}
      label={label}
    />
  );
}
