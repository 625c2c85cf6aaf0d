// Icons are characters, not words: they need none of what `Text` adds.
// eslint-disable-next-line no-restricted-imports
import { StyleSheet, Text } from 'react-native';
import { isReadAlone } from '../../../platform/readAlone';
import { useColors } from '../theme';
import type { GlyphProps } from './Glyph.types';
import { paint } from './paint';

export function Glyph({ text, emoji, size, color, style, label }: GlyphProps) {
  const colors = useColors();
  return (
    <Text
      allowFontScaling={false}
      accessible={isReadAlone && !!label}
      accessibilityRole={label ? 'image' : undefined}
      accessibilityLabel={label}
      // An iPhone would read it out as a part of the button around it.
      aria-hidden={!label}
      style={[
        styles.glyph,
        !emoji && styles.icon,
        {
          width: size,
          height: size,
          lineHeight: size,
          fontSize: emoji ? size * 0.8 : size,
          color: paint(colors, color),
        },
        style,
      ]}
    >
      {text}
    </Text>
  );
}

const styles = StyleSheet.create({
  glyph: { flexShrink: 0, textAlign: 'center', includeFontPadding: false },
  icon: { fontFamily: 'RoziderIcons' },
});
