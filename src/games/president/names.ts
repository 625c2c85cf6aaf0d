import type * as texts from './texts';

type Words = (typeof texts.President)['FR'];

const ranks = {
  H: 'ten',
  J: 'jack',
  Q: 'lady',
  R: 'king',
  X: 'ace',
  Y: 'two',
  Z: 'joker',
} as const;

export const rankName = (rank: string, words: Words): string =>
  rank in ranks ? words[ranks[rank as keyof typeof ranks]] : rank;

/** What so many players are called after a party, the first one first. */
export function titlesOf(count: number, words: Words): string[] {
  const { president, vicePresident, neutral, viceTrouduc, trouduc } = words;
  const others = Array<string>(Math.max(0, count - (count > 3 ? 4 : 2))).fill(neutral);
  return count > 3
    ? [president, vicePresident, ...others, viceTrouduc, trouduc]
    : [president, ...others, trouduc];
}

/** What a card is called: "Roi de cœur", "Joker". */
export function nameOf(card: string, words: Words): string {
  const [rank = '', suit] = card;
  const name = rankName(rank, words);
  return rank === 'Z' ? name : `${name} ${words[suit as 'C' | 'P' | 'R' | 'T']}`;
}
