import { StyleSheet, View } from 'react-native';
import { Motion } from '../../shared/ui/Motion';
import { useTexts } from '../../shared/words/texts';
import type { HandProps } from './Hand';
import * as texts from './texts';

interface PileProps extends Pick<HandProps, 'Card' | 'nameOf'> {
  cards: readonly { card: string; rotate: string }[];
  /** Of each card. */
  width: number;
  /** Whether the member played the last one: it comes from their side. */
  isOwn: boolean;
  /** How many were played together: they lie side by side. */
  together?: number;
}

/** The cards on the table, the last one on top. */
export function Pile({ cards, Card, nameOf, width, isOwn, together = 1 }: PileProps) {
  const { pile } = useTexts(texts.CardTable);
  const first = cards.length - together;
  const shift = (place: number) => (place < first ? 0 : (place - first - (together - 1) / 2) * 26);
  return cards.map(({ card, rotate }, place) => (
    <Motion
      key={`${card} ${rotate} ${cards.slice(0, place).filter((other) => other.card === card).length}`}
      motion={isOwn ? 'throw' : 'drop'}
      aria-hidden={place < cards.length - 1}
      style={styles.card}
    >
      <View style={{ transform: [{ translateX: shift(place) }, { rotate }] }}>
        <Card code={card} width={width} label={`${pile} : ${nameOf(card)}`} />
      </View>
    </Motion>
  ));
}

const styles = StyleSheet.create({ card: { position: 'absolute' } });
