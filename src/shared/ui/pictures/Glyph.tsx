import type { TextStyle } from 'react-native';
import { StyleSheet } from 'react-native';
import { unstable_createElement as createElement } from 'react-native-web';
import { useColors } from '../theme';
import type { GlyphProps } from './Glyph.types';
import { paint } from './paint';

/** A drawing of one character: a single element, since a row of a list holds several. */
export function Glyph({ text, emoji, size, color, style, label }: GlyphProps) {
  const colors = useColors();
  return createElement('span', {
    role: label ? 'img' : undefined,
    'aria-label': label,
    'aria-hidden': label ? undefined : true,
    children: text,
    style: [
      styles.glyph,
      emoji ? styles.emoji : styles.icon,
      {
        width: size,
        height: size,
        lineHeight: size,
        // An emoji fills its line; an icon has its own margin.
        fontSize: emoji ? size * 0.8 : size,
        color: paint(colors, color),
      },
      style,
    ],
  });
}

const styles = StyleSheet.create({
  glyph: {
    // It may also stand in a line of text.
    display: 'inline-block',
    // As any other view: not hidden behind a placed neighbour.
    position: 'relative',
    verticalAlign: 'middle',
    flexShrink: 0,
    textAlign: 'center',
    overflow: 'hidden',
    userSelect: 'none',
  } as unknown as TextStyle,
  icon: { fontFamily: 'RoziderIcons' },
  // A browser's own font may draw some in black and white.
  emoji: { fontFamily: 'emoji' },
});
