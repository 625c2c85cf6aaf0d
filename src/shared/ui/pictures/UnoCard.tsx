import type { StyleProp, TextStyle } from 'react-native';
import { StyleSheet, View } from 'react-native';
import { Text } from '../Text';
import type { CardProps } from './CardFrame';
import { CardBack, CardFrame } from './CardFrame';
import type { IconName } from './glyphs';
import { Icon } from './Icon';

/** By the last letter of a card's code. */
export const unoColors = {
  R: 'rgb(212, 0, 0)',
  B: 'rgb(42, 127, 255)',
  V: 'rgb(44, 160, 90)',
  Y: 'rgb(255, 204, 0)',
} as const;

const icons: Record<string, IconName> = { skip: 'cancel', return: 'sync' };

/** "7B", "Plus2R", "returnV", "skipY", "Plus4", "joker"; any other code is a card's back. */
export function UnoCard({ code, width = 70, ...rest }: CardProps) {
  if (code === 'Plus4' || code === 'joker') {
    return (
      <CardFrame width={width} color="rgb(34, 16, 50)" {...rest}>
        <View style={[styles.wheel, { width: width * 0.6, borderRadius: width * 0.1 }]}>
          {Object.values(unoColors).map((color) => (
            <View key={color} style={{ backgroundColor: color, width: '50%', aspectRatio: 1 }} />
          ))}
        </View>
        {code === 'Plus4' && <Face text="+4" size={width * 0.5} style={styles.onWheel} />}
      </CardFrame>
    );
  }
  const [, face = '', letter] = /^(\d|Plus2|return|skip)([RBVY])$/.exec(code) ?? [];
  if (!letter) return <CardBack width={width} {...rest} />;
  const icon = icons[face];
  const text = face === 'Plus2' ? '+2' : face;
  const ink = letter === 'Y' ? 'rgb(64, 0, 93)' : 'white';
  return (
    <CardFrame width={width} color={unoColors[letter as keyof typeof unoColors]} {...rest}>
      <View
        style={[styles.orb, { width, height: width, borderRadius: width, left: width * 0.35 }]}
      />
      {icon ? (
        <>
          <Icon name={icon} size={width * 0.6} color={ink} />
          <Icon name={icon} size={width * 0.2} color={ink} style={styles.corner} />
        </>
      ) : (
        <>
          <Face text={text} size={width * (text.length > 1 ? 0.56 : 0.78)} color={ink} />
          <Face text={text} size={width * 0.2} color={ink} style={styles.corner} />
        </>
      )}
    </CardFrame>
  );
}

interface FaceProps {
  text: string;
  size: number;
  color?: string;
  style?: StyleProp<TextStyle>;
}

function Face({ text, size, color = 'white', style }: FaceProps) {
  return (
    <Text
      allowFontScaling={false}
      weight="bold"
      style={[{ color, fontSize: size, lineHeight: size * 1.15 }, style]}
    >
      {text}
    </Text>
  );
}

const styles = StyleSheet.create({
  // Phones leave the shadow out.
  onWheel: { textShadow: '0px 1px 3px rgba(0,0,0,.6)' } as TextStyle,
  corner: { position: 'absolute', top: '3%', left: '6%' },
  orb: { position: 'absolute', top: '-20%', backgroundColor: 'rgba(255,255,255,.16)' },
  wheel: {
    position: 'absolute',
    flexDirection: 'row',
    flexWrap: 'wrap',
    overflow: 'hidden',
    transform: [{ rotate: '45deg' }],
  },
});
