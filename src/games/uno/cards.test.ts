import assert from 'node:assert/strict';
import { test } from 'node:test';
import { randomInt } from '../../shared/basics/chance';
import type { Cards, Move } from './cards';
import { canPlay, colors, deal, leave, noNumber, play } from './cards';

const players = ['1', '2', '3', '4'];
const start: Cards = {
  hands: {},
  cardsDraw: [...'123456789'].map((face) => `${face}V`),
  cardsPlayed: [{ card: '5R', rotate: '0deg' }],
  userTurn: '1',
  turnDirection: false,
  colorCurrent: 'R',
  numberCurrent: '5',
  nbCardsJokerToGive: 0,
  typeCardJoker: '',
  news: null,
};

const lay = (idUser: string, card: string, indexCard = 0): Move => ({
  is: 'card',
  ...{ idUser, card, indexCard },
});
const color = (idUser: string): Move => ({ is: 'color', idUser, color: 'B' });
const draw = (idUser: string): Move => ({ is: 'draw', idUser });

/** Hands by player, moves, and then whose turn it is and how many cards everybody holds. */
const cases: [what: string, hands: string[], moves: Move[], turn: string, counts: number[]][] = [
  ['a number', ['7R 1B', '1B', '1B'], [lay('1', '7R')], '2', [1, 1, 1]],
  ['a skip from the last place', ['1B', '1B', 'skipR 1B'], [lay('3', 'skipR')], '2', [1, 1, 1]],
  ['a skip among two', ['skipR 1B', '1B'], [lay('1', 'skipR')], '1', [1, 1]],
  [
    'a reverse from the first place',
    ['returnR 1B', '1B', '1B'],
    [lay('1', 'returnR')],
    '3',
    [1, 1, 1],
  ],
  [
    '+2 without an answer: takes two, and plays',
    ['Plus2R 1B', '1B', '1B'],
    [lay('1', 'Plus2R')],
    '2',
    [1, 3, 1],
  ],
  [
    '+2 upon +2',
    ['Plus2R 1B', 'Plus2B 1B', '1B'],
    [lay('1', 'Plus2R'), lay('2', 'Plus2B')],
    '3',
    [1, 1, 5],
  ],
  [
    '+4 upon +2: takes six, and misses the turn',
    ['Plus2R 1B', 'Plus4 1B', '1B'],
    [lay('1', 'Plus2R'), lay('2', 'Plus4'), color('2')],
    '1',
    [1, 1, 7],
  ],
  [
    'a joker cancels the penalty',
    ['Plus2R 1B', 'joker 1B', '1B'],
    [lay('1', 'Plus2R'), lay('2', 'joker'), color('2')],
    '3',
    [1, 1, 1],
  ],
  [
    'who has an answer and draws takes one more',
    ['Plus2R 1B', 'joker 1B', '1B'],
    [lay('1', 'Plus2R'), draw('2')],
    '3',
    [1, 5, 1],
  ],
  [
    'no time left to choose a colour: nobody takes four',
    ['Plus4 1B', '1B', '1B'],
    [lay('1', 'Plus4'), draw('1')],
    '2',
    [2, 1, 1],
  ],
  ['a joker as the last card', ['joker', '1B'], [lay('1', 'joker')], '1', [0, 1]],
];

test('the moves of Uno', () => {
  for (const [what, cards, moves, turn, counts] of cases) {
    const ids = players.slice(0, cards.length);
    const hands = Object.fromEntries(cards.map((hand, place) => [ids[place]!, hand.split(' ')]));
    let now: Cards | null = { ...start, hands, userTurn: moves[0]!.idUser };
    for (const move of moves) now = now && play(now, ids, move);
    assert.equal(now?.userTurn, turn, what);
    assert.deepEqual(
      ids.map((id) => now?.hands[id]?.length),
      counts,
      what,
    );
  }
});

test('what is not allowed changes nothing', () => {
  const hands = { 1: ['7B', 'Plus4'], 2: ['5B', 'Plus4'] };
  const refused: [what: string, cards: Partial<Cards>, move: Move][] = [
    ['another colour and number', {}, lay('1', '7B')],
    ['a card that is not there', {}, lay('1', '5R')],
    ['out of turn', {}, lay('2', '5B')],
    ['a number while a penalty waits', { nbCardsJokerToGive: 2, userTurn: '2' }, lay('2', '5B')],
    ['+4 as the last card', { hands: { 1: ['Plus4'] } }, lay('1', 'Plus4')],
    ['a colour without its card', {}, color('1')],
    ['a card before the colour', { typeCardJoker: 'joker' }, lay('1', 'Plus4', 1)],
  ];
  for (const [what, cards, move] of refused) {
    assert.equal(play({ ...start, hands, ...cards }, ['1', '2'], move), null, what);
  }
});

test('parties by chance: two phones agree after each move, and no card is lost', (run) => {
  // `SEED=… npm test -- unit src/games/uno` plays the same ones again.
  const seed = Number(process.env.SEED ?? randomInt(2 ** 31));
  run.diagnostic(`SEED=${seed}`);
  run.mock.method(Math, 'random', chanceFrom(seed));
  const any = <Item>(list: readonly Item[]) => list[randomInt(list.length)];
  const first = { ...start, cardsPlayed: [], colorCurrent: '', numberCurrent: noNumber } as const;
  for (const count of [2, 3, 4]) {
    let ids = players.slice(0, count);
    let one: Cards = { ...first, ...deal(ids) };
    let other = structuredClone(one);
    for (let step = 0; step < 400; step += 1) {
      const { userTurn, typeCardJoker } = one;
      const hand = one.hands[userTurn]!;
      const card = any(hand.filter((each) => canPlay(one, hand, each)));
      const move: Move = typeCardJoker
        ? { is: 'color', idUser: userTurn, color: any(colors)! }
        : card && randomInt(8)
          ? lay(userTurn, card, hand.indexOf(card))
          : draw(userTurn);
      [one, other] = [play(one, ids, move)!, play(other, ids, structuredClone(move))!];
      if (step === 40 && count === 4) {
        [one, other] = [leave(one, ids, '3'), leave(other, ids, '3')];
        ids = ['1', '2', '4'];
      }
      assert.deepEqual(one, other);
      const { hands, cardsDraw, cardsPlayed } = one;
      const all = [...Object.values(hands).flat(), ...cardsDraw, ...cardsPlayed];
      assert.equal(all.length, 108);
      assert.ok(ids.includes(one.userTurn));
      if (!one.hands[userTurn]?.length) break;
    }
  }
});

/** The same numbers for the same seed. */
function chanceFrom(seed: number): () => number {
  let state = seed;
  return () => {
    state = (Math.imul(state, 1_103_515_245) + 12_345) & 0x7fff_ffff;
    return state / 2 ** 31;
  };
}
