import { shuffle } from '../../shared/basics/chance';

/** Red and blue, green and yellow: in this order they are offered, two by two. */
export const colors = ['R', 'B', 'V', 'Y'] as const;
export type Color = (typeof colors)[number];

/** The cards of a party. After the same moves they lie alike on every device. */
export interface Cards {
  hands: Readonly<Record<string, readonly string[]>>;
  /** The last one is drawn first. */
  cardsDraw: readonly string[];
  /** The last ones played, and how they lie. */
  cardsPlayed: readonly { card: string; rotate: string }[];
  userTurn: string;
  /** Against the order of the players. */
  turnDirection: boolean;
  /** What the next card must match; nothing yet before the first one. */
  colorCurrent: Color | '';
  numberCurrent: string;
  /** How many cards whoever plays next takes, unless they have an answer. */
  nbCardsJokerToGive: number;
  /** For this card its player has to choose a colour. */
  typeCardJoker: 'joker' | 'Plus4' | '';
  news: News | null;
}

/** What a move has done, besides the card on the table. */
export type News =
  | { is: 'turned' | 'uno'; by: string }
  /** `count`: as a penalty, besides the card of the turn. */
  | { is: 'drew'; by: string; count: number }
  | { is: 'skipped'; by: string; whom: string }
  | { is: 'penalty'; count: number };

export type Move = { idUser: string } & (
  { is: 'card'; card: string; indexCard: number } | { is: 'draw' } | { is: 'color'; color: Color }
);

export const noNumber = '-1';
const shown = 5;

const faces = [
  '0',
  ...'123456789'.repeat(2),
  ...['Plus2', 'return', 'skip'].flatMap((c) => [c, c]),
];
const deck = [
  ...colors.flatMap((color) => faces.map((face) => face + color)),
  ...['joker', 'Plus4'].flatMap((card) => [card, card, card, card]),
];

/** Seven for everybody, and the rest to draw from. */
export function deal(players: readonly string[]): Pick<Cards, 'hands' | 'cardsDraw'> {
  const cards = shuffle(deck);
  return {
    hands: Object.fromEntries(players.map((id) => [id, cards.splice(0, 7)])),
    cardsDraw: cards,
  };
}

const handOf = ({ hands }: Cards, id: string) => hands[id] ?? [];
const isWild = (card: string) => card === 'joker' || card === 'Plus4';

/** Whether a card of this hand may be played now. */
export function canPlay(cards: Cards, hand: readonly string[], card: string): boolean {
  const { colorCurrent, numberCurrent, nbCardsJokerToGive, cardsPlayed, typeCardJoker } = cards;
  if (typeCardJoker) return false;
  if (!colorCurrent && numberCurrent === noNumber) return true;
  if (isWild(card)) return card === 'joker' || hand.length > 1;
  const face = card.slice(0, -1);
  if (card.at(-1) !== colorCurrent && face !== numberCurrent) return false;
  return face === 'Plus2' ? cardsPlayed.at(-1)?.card !== 'Plus4' : !nbCardsJokerToGive;
}

export const mustDraw = (cards: Cards, id: string) =>
  handOf(cards, id).every((card) => !canPlay(cards, handOf(cards, id), card));

/** The cards after a move; null: it isn't allowed, and changes nothing. */
export function play(cards: Cards, players: readonly string[], move: Move): Cards | null {
  const { idUser } = move;
  const next = (steps = 1) => follower(cards, players, idUser, steps);
  if (idUser !== cards.userTurn) return null;

  if (move.is === 'draw') {
    const count = cards.nbCardsJokerToGive;
    const taken = give(cards, idUser, 1 + count);
    const free = { nbCardsJokerToGive: 0, typeCardJoker: '' } as const;
    return { ...taken, ...free, userTurn: next(), news: { is: 'drew', by: idUser, count } };
  }

  if (move.is === 'color') {
    if (!cards.typeCardJoker) return null;
    const chosen = { ...cards, typeCardJoker: '', colorCurrent: move.color, news: null } as const;
    if (cards.typeCardJoker === 'joker') {
      return { ...chosen, numberCurrent: noNumber, userTurn: next() };
    }
    const punished = punish({ ...chosen, numberCurrent: 'Plus4' }, next(), 4);
    return punished.nbCardsJokerToGive ? punished : { ...punished, userTurn: next(2) };
  }

  const { card, indexCard } = move;
  const hand = handOf(cards, idUser);
  if (hand[indexCard] !== card || !canPlay(cards, hand, card)) return null;
  const left = hand.toSpliced(indexCard, 1);
  const laid = lay({ ...cards, hands: { ...cards.hands, [idUser]: left }, news: null }, card);
  if (isWild(card)) {
    if (card === 'Plus4') return { ...laid, typeCardJoker: card };
    return {
      ...laid,
      numberCurrent: card,
      nbCardsJokerToGive: 0,
      typeCardJoker: left.length ? card : '',
    };
  }

  const face = card.slice(0, -1);
  const colorCurrent = colors.find((color) => card.endsWith(color)) ?? '';
  const matched: Cards = { ...laid, colorCurrent, numberCurrent: face };
  if (face === 'Plus2') return punish(matched, next(), 2);
  if (face === 'skip') {
    return { ...matched, userTurn: next(2), news: { is: 'skipped', by: idUser, whom: next() } };
  }
  if (face === 'return') {
    const turned = { ...matched, turnDirection: !cards.turnDirection };
    const userTurn = follower(turned, players, idUser);
    return { ...turned, userTurn, news: { is: 'turned', by: idUser } };
  }
  return {
    ...matched,
    userTurn: next(),
    news: left.length === 1 ? { is: 'uno', by: idUser } : null,
  };
}

/** A player has left: their cards go under the pile. `players` still names them. */
export function leave(cards: Cards, players: readonly string[], idUser: string): Cards {
  const { [idUser]: hand = [], ...hands } = cards.hands;
  const left = { ...cards, hands, cardsDraw: [...hand, ...cards.cardsDraw] };
  if (cards.userTurn !== idUser) return left;
  return { ...left, typeCardJoker: '', userTurn: follower(cards, players, idUser) };
}

function follower(
  { turnDirection }: Cards,
  players: readonly string[],
  id: string,
  steps = 1,
): string {
  const place = players.indexOf(id) + (turnDirection ? -steps : steps);
  return players.at(place % players.length) ?? id;
}

/** As many as there are. */
function give(cards: Cards, idUser: string, count: number): Cards {
  const hand = [...handOf(cards, idUser), ...cards.cardsDraw.slice(-count).toReversed()];
  return {
    ...cards,
    cardsDraw: cards.cardsDraw.slice(0, -count),
    hands: { ...cards.hands, [idUser]: hand },
  };
}

/** Who has an answer may give it; anybody else takes the cards at once. */
function punish(cards: Cards, userTurn: string, more: 2 | 4): Cards {
  const count = cards.nbCardsJokerToGive + more;
  const next = { ...cards, userTurn, news: { is: 'penalty', count } } as const;
  const hasAnswer = handOf(cards, userTurn).some(
    (card) => isWild(card) || (more === 2 && card.startsWith('Plus2')),
  );
  if (hasAnswer) return { ...next, nbCardsJokerToGive: count };
  return give({ ...next, nbCardsJokerToGive: 0 }, userTurn, count);
}

/** Few stay on the table: the oldest go under the pile. */
function lay(cards: Cards, card: string): Cards {
  const { cardsDraw, cardsPlayed } = cards;
  // Drawn from what lies there, so that it lies alike everywhere.
  const tilt = ((cardsDraw.length * 37 + cardsPlayed.length * 23) % 91) - 45;
  const played = [...cardsPlayed, { card, rotate: `${tilt}deg` }];
  const old = played.slice(0, -shown).map((each) => each.card);
  return { ...cards, cardsPlayed: played.slice(-shown), cardsDraw: [...old, ...cardsDraw] };
}
