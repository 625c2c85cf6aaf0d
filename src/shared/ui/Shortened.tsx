import type { ReactNode } from 'react';
import { useState } from 'react';
import type { StyleProp, TextStyle } from 'react-native';
import { Dimensions, StyleSheet } from 'react-native';
import { Main } from '../words/common';
import { useTexts } from '../words/texts';
import { widest } from './column';
import { Words } from './Light';
import { linesOf } from './tall';
import { fonts, sizes } from './Text';
import { useColors } from './theme';

interface ShortenedProps {
  text: string;
  /** How many lines of it show at most. */
  most?: number;
  /** Nothing can be touched: the rest never shows. */
  still?: boolean;
  /** Of the word that asks for the rest, where it isn't as in cards. */
  style?: StyleProp<TextStyle>;
  children: (lines: number | undefined) => ReactNode;
}

/** A long text shows how it begins, until somebody asks for the rest. */
export function Shortened({ text, most, still = false, style, children }: ShortenedProps) {
  const { seeMore } = useTexts(Main);
  const { link: color } = useColors();
  // Which text it is: long lists hand a row on to the next one.
  const [whole, setWhole] = useState<string>();
  // More than fit: where all of it shows, nothing is offered.
  const letters = Math.min(Dimensions.get('window').width, widest) / 7.5;
  const lines = whole === text ? undefined : linesOf(text, most, letters);
  return (
    <>
      {children(lines)}
      {lines && !still && (
        <Words style={[styles.more, { color }, style]} onPress={() => setWhole(text)}>
          {seeMore}
        </Words>
      )}
    </>
  );
}

const styles = StyleSheet.create({ more: { ...sizes.card, ...fonts.semi, paddingVertical: 10 } });
