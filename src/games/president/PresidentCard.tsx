import { StyleSheet } from 'react-native';
import { Text } from '../../shared/ui/Text';
import { useLanguage } from '../../shared/words/texts';
import type { CardProps } from '../cards/CardFrame';
import { CardBack, CardFrame } from '../cards/CardFrame';
import { Icon } from '../../shared/ui/pictures/Icon';

const suits = {
  C: { icon: 'cards-heart', color: 'rgb(214, 28, 60)' },
  P: { icon: 'cards-spade', color: 'rgb(34, 16, 50)' },
  R: { icon: 'cards-diamond', color: 'rgb(214, 28, 60)' },
  T: { icon: 'cards-club', color: 'rgb(34, 16, 50)' },
  N: { icon: 'crown', color: 'rgb(174, 5, 136)' },
} as const;

/** The ranks whose letter differs from what stands on a card. */
const ranks: Record<'FR' | 'EN', Record<string, string>> = {
  FR: { H: '10', J: 'V', Q: 'D', R: 'R', X: 'A', Y: '2', Z: '★' },
  EN: { H: '10', J: 'J', Q: 'Q', R: 'K', X: 'A', Y: '2', Z: '★' },
};

/** A rank and a suit, as "3C", "HT" or the joker "ZN"; any other code is a card's back. */
export function PresidentCard({ code, width = 70, ...rest }: CardProps) {
  const language = useLanguage();
  const [, letter = '', suit] = /^([3-9HJQRXYZ])([CPRTN])$/.exec(code) ?? [];
  if (!suit) return <CardBack width={width} {...rest} />;
  const { icon, color } = suits[suit as keyof typeof suits];
  const size = width * 0.36;
  return (
    <CardFrame width={width} color="white" {...rest}>
      <Text
        allowFontScaling={false}
        weight="bold"
        style={[styles.rank, { color, fontSize: size, lineHeight: size * 1.1 }]}
      >
        {ranks[language][letter] ?? letter}
      </Text>
      <Icon name={icon} size={width * 0.26} color={color} style={styles.small} />
      <Icon name={icon} size={width * 0.56} color={color} style={styles.large} />
    </CardFrame>
  );
}

const styles = StyleSheet.create({
  rank: { position: 'absolute', top: '2%', left: '7%' },
  small: { position: 'absolute', top: '6%', right: '5%' },
  large: { position: 'absolute', bottom: '5%', right: '14%' },
});
