import type { ReactNode } from 'react';
import { useState } from 'react';
import type { StyleProp, TextStyle } from 'react-native';
import { Main } from '../words/common';
import { useTexts } from '../words/texts';
import { Words } from './Light';
import { linesOf } from './tall';

interface ShortenedProps {
  text: string;
  /** How many lines of it show at most. */
  most?: number;
  /** Nothing can be touched: the rest never shows. */
  still?: boolean;
  /** Of the word that asks for the rest. */
  style: StyleProp<TextStyle>;
  children: (lines: number | undefined) => ReactNode;
}

/** A long text shows how it begins, until somebody asks for the rest. */
export function Shortened({ text, most, still = false, style, children }: ShortenedProps) {
  const { seeMore } = useTexts(Main);
  const [whole, setWhole] = useState(false);
  const lines = whole ? undefined : linesOf(text, most);
  return (
    <>
      {children(lines)}
      {lines && !still && (
        <Words style={style} onPress={() => setWhole(true)}>
          {seeMore}
        </Words>
      )}
    </>
  );
}
