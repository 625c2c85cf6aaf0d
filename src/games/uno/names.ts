import type * as texts from './texts';

type Words = (typeof texts.Uno)['FR'];

/** What a card is called: "7 bleu", "Joker". */
export function nameOf(card: string, words: Words): string {
  if (card === 'joker' || card === 'Plus4') return words[card];
  const face = card.slice(0, -1);
  const color = card.at(-1) as 'B' | 'R' | 'V' | 'Y';
  return `${words[face as 'skip'] ?? face} ${words[color]}`;
}
