import type { ReactElement } from 'react';
import type { ViewStyle } from 'react-native';
import { StyleSheet, View } from 'react-native';
import { Moving } from '../../shared/ui/Moving';
import { Followed } from '../../shared/ui/Followed';
import type { Spot } from '../../shared/ui/Followed.types';
import { home } from '../../shared/ui/Followed.types';

interface DeckProps<Card> {
  cards: readonly Card[];
  /** Of the card on top. */
  place: number;
  /** Of the card that is on top now: the same where there is no other one that way. */
  onTurn: (place: number) => void;
  /** While a finger holds the card on top. */
  onHeld: (held: boolean) => void;
  children: (card: Card) => ReactElement;
}

/** So many lie behind the one on top. */
const behind = 4;

/** Cards in a stack: each swipe to the left uncovers the next, one to the right brings it back. */
export function Deck<Card extends { id: string }>({
  cards,
  place,
  onTurn,
  onHeld,
  children,
}: DeckProps<Card>) {
  const first = Math.max(0, place - 1);
  function turn(by: number) {
    onTurn(cards[place + by] ? place + by : place);
  }

  return (
    <View style={styles.deck}>
      {cards.slice(first, place + behind + 1).map((card, index) => {
        const depth = first + index - place;
        return (
          <Moving
            key={card.id}
            over={300}
            pace="springy"
            aria-hidden={depth !== 0}
            style={[styles.card, lying(depth)]}
          >
            <Followed
              way="sideways"
              at={home}
              within={leaning}
              disabled={depth !== 0}
              onHeld={onHeld}
              onThrown={turn}
              style={styles.whole}
            >
              {children(card)}
            </Followed>
          </Moving>
        );
      })}
    </View>
  );
}

/** It resists on the way back. */
function leaning({ x }: Spot): Spot {
  'worklet';
  const held = x > 0 ? x / 3 : x;
  return { x: held, y: 0, scale: 1, turn: held / 20 };
}

/** -1: thrown away; 0: on top; then one behind the other. */
function lying(depth: number): ViewStyle {
  const place: ViewStyle = { zIndex: behind - depth, pointerEvents: depth ? 'none' : 'auto' };
  if (depth < 0) return { ...place, transform: [{ translateX: -600 }, { rotate: '-30deg' }] };
  return {
    ...place,
    opacity: depth === behind ? 0 : 1,
    transform: [{ translateX: depth * 18 }, { scale: 1 - depth * 0.06 }],
  };
}

const styles = StyleSheet.create({
  // Room at the right for the edges of the cards behind.
  deck: { flex: 1, marginLeft: 12, marginRight: 34 },
  card: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0 },
  whole: { flex: 1 },
});
