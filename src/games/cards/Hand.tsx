import type { ComponentType } from 'react';
import { useEffect, useRef } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { ScrollView } from '../../shared/ui/Scroll';
import { Moving } from '../../shared/ui/Moving';
import { Touchable } from '../../shared/ui/Touchable';
import { useTexts } from '../../shared/words/texts';
import type { CardProps } from './CardFrame';
import * as texts from './texts';

export interface HandProps {
  cards: readonly string[];
  /** A card of the game, and what it is called. */
  Card: ComponentType<CardProps>;
  nameOf: (card: string) => string;
  canPlay: (card: string) => boolean;
  isTurn: boolean;
  onPlay: (place: number) => void;
}

const width = 70;

/** The member's own cards. Those that can be played now stand higher. */
export function Hand({ cards, Card, nameOf, canPlay, isTurn, onPlay }: HandProps) {
  const { hand } = useTexts(texts.CardTable);
  const screen = useWindowDimensions().width;
  const strip = useRef<ScrollView>(null);
  // Side by side as far as there is room; beyond that they scroll.
  const fitting = (screen - 32 - width) / Math.max(1, cards.length - 1);
  const step = Math.min(width + 6, Math.max(44, fitting));
  const first = isTurn ? cards.findIndex((card) => canPlay(card)) : -1;
  useEffect(() => {
    if (first >= 0) strip.current?.scrollTo({ x: first * step - 24, animated: true });
  }, [first, step]);

  return (
    <ScrollView
      ref={strip}
      horizontal
      role="group"
      aria-label={hand}
      showsHorizontalScrollIndicator={false}
      style={styles.strip}
      contentContainerStyle={styles.row}
    >
      {cards.map((card, place) => {
        const isFree = isTurn && canPlay(card);
        return (
          <Touchable
            key={`${card} ${cards.slice(0, place).filter((other) => other === card).length}`}
            accessibilityLabel={nameOf(card)}
            disabled={!isFree}
            // Where a card has left, the next one comes under the finger.
            once
            activeOpacity={1}
            onPress={() => onPlay(place)}
            style={{ width: place === cards.length - 1 ? width : step }}
          >
            <Moving over={200} style={{ width, transform: [{ translateY: isFree ? 0 : 16 }] }}>
              <Card code={card} width={width} />
              {!isFree && <View style={styles.shade} />}
            </Moving>
          </Touchable>
        );
      })}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  strip: { flexGrow: 0, flexShrink: 0, alignSelf: 'stretch' },
  row: {
    flexGrow: 1,
    justifyContent: 'center',
    height: 122,
    paddingHorizontal: 16,
  },
  shade: {
    ...StyleSheet.absoluteFill,
    borderRadius: width * 0.13,
    backgroundColor: 'rgba(0,0,0,.2)',
  } as object,
});
