import { shuffle } from '../../shared/basics/chance';

/** Weakest first, the joker last. A hand sorted as text lies in this order. */
const ranks = '3456789HJQRXYZ';
const deck = [
  ...[...ranks.slice(0, -1)].flatMap((rank) => [...'CPRT'].map((suit) => rank + suit)),
  ...['ZN', 'ZN'],
];

type Hands = Readonly<Record<string, readonly string[]>>;

/** What somebody receives because of how the last party ended. */
export interface Given {
  idUser: string;
  cards: readonly string[];
}

/**
 * All cards go out. When the same players go on, the first ones get the best cards of the last ones and
 * give them their worst: the president first, then who received from them, then the same for their vices.
 */
export function deal(
  players: readonly string[],
  winners: readonly string[],
): { hands: Hands; exchange: Given[]; userTurn: string } {
  const cards = shuffle(deck);
  const hands: Record<string, string[]> = {};
  players.forEach((id, place) => {
    // What can't be shared out evenly goes to the last ones.
    const count = Math.floor(cards.length / (players.length - place));
    hands[id] = cards.splice(0, count).sort();
  });

  const isAgain = winners.length === players.length && players.every((id) => winners.includes(id));
  if (!isAgain) {
    const userTurn = players.find((id) => hands[id]?.includes('QC')) ?? players[0]!;
    return { hands, exchange: [], userTurn };
  }
  const exchange: Given[] = [];
  for (const [rank, count] of winners.length > 3 ? [2, 1].entries() : [2].entries()) {
    const [high, low] = [winners.at(rank)!, winners.at(-1 - rank)!];
    const worst = hands[high]!.splice(0, count);
    const best = hands[low]!.splice(-count).reverse();
    hands[high] = [...hands[high]!, ...best].sort();
    hands[low] = [...hands[low]!, ...worst].sort();
    exchange.push({ idUser: high, cards: best }, { idUser: low, cards: worst });
  }
  return { hands, exchange, userTurn: winners.at(-1)! };
}

/** The cards on the table and what the next ones must be. */
export interface Trick {
  cardsPlayed: readonly { card: string; rotate: string }[];
  numberCurrent: string;
  /** -1 free, 0 one card, 1 to 3 two to four of a kind, more: the same rank or nothing. */
  cardTypePlaying: number;
}

const isJoker = (card: string) => card.startsWith('Z');

/** How many of a rank can be played together: jokers complete them. */
export const countOf = (hand: readonly string[], card: string) =>
  Math.min(4, hand.filter((each) => each[0] === card[0] || isJoker(each)).length);

export function canPlay(trick: Trick, hand: readonly string[], card: string): boolean {
  const { cardsPlayed, numberCurrent, cardTypePlaying: type } = trick;
  // Nobody finishes with twos.
  if (hand.every((each) => each.startsWith('Y'))) return false;
  if (!cardsPlayed.length) return true;
  const rank = card.charAt(0);
  if (type > 3) return rank === numberCurrent || isJoker(card);
  if (type < 0 || countOf(hand, card) <= type) return false;
  if (isJoker(card) || (rank === 'Y' && type < 2)) return true;
  return ranks.includes(numberCurrent) && ranks.indexOf(rank) >= ranks.indexOf(numberCurrent);
}
