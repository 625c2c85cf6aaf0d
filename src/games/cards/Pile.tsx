import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Motion } from '../../shared/ui/Motion';

interface PileProps {
  cards: readonly { card: string; rotate: string }[];
  draw: (card: string) => ReactNode;
  /** Whether the member played the last one: it comes from their side. */
  isOwn: boolean;
  /** How many were played together: they lie side by side. */
  together?: number;
}

/** The cards on the table, the last one on top. */
export function Pile({ cards, draw, isOwn, together = 1 }: PileProps) {
  const first = cards.length - together;
  const shift = (place: number) => (place < first ? 0 : (place - first - (together - 1) / 2) * 26);
  return cards.map(({ card, rotate }, place) => (
    <Motion
      key={`${card} ${rotate} ${cards.slice(0, place).filter((other) => other.card === card).length}`}
      motion={isOwn ? 'throw' : 'drop'}
      aria-hidden={place < cards.length - 1}
      style={styles.card}
    >
      <View style={{ transform: [{ translateX: shift(place) }, { rotate }] }}>{draw(card)}</View>
    </Motion>
  ));
}

const styles = StyleSheet.create({ card: { position: 'absolute' } });
