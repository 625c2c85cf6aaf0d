import assert from 'node:assert/strict';
import { test } from 'node:test';
import { canPlay, deal } from './cards';

/** The trick as its form and rank, a hand, and which of its cards may be played. */
const cases: [what: string, type: number, rank: string, hand: string, free: string][] = [
  ['one card: the same rank or more', 0, '8', '7C 8P HT YC ZN', '8P HT YC ZN'],
  ['a two goes on a joker', 0, 'Z', 'XC YC ZN', 'YC ZN'],
  ['a pair: a joker completes it', 1, '8', '7C 7P 9T ZN', '9T'],
  ['a pair without a joker', 1, '8', '8C 9P 9T YC', '9P 9T'],
  ['three of a kind', 2, '5', '6C 6P 6T 9C 9P', '6C 6P 6T'],
  ['three twos are worth what they are', 2, 'Z', 'YC YP YT 3C', ''],
  ['four of a kind with two jokers', 3, '5', '6C 6P ZN ZN 7T', '6C 6P'],
  ['the same rank or nothing', 4, '8', '7C 8P 9T ZN', '8P ZN'],
  ['nobody finishes with twos', 0, '3', 'YC YP', ''],
];

test('what may be played in President', () => {
  for (const [what, cardTypePlaying, numberCurrent, cards, free] of cases) {
    const trick = { cardsPlayed: [{ card: '3C', rotate: '' }], numberCurrent, cardTypePlaying };
    const hand = cards.split(' ');
    const offered = hand.filter((card) => canPlay(trick, hand, card));
    assert.equal(offered.join(' '), free, what);
    const lead = { ...trick, cardsPlayed: [], cardTypePlaying: -1 };
    const all = hand.every((card) => card.startsWith('Y')) ? [] : hand;
    assert.deepEqual(
      hand.filter((card) => canPlay(lead, hand, card)),
      all,
      `${what}: leading`,
    );
  }
});

test('all cards are dealt, and the last players pay the first ones', () => {
  const sizes = {
    2: '27 27',
    3: '18 18 18',
    4: '13 13 14 14',
    5: '10 11 11 11 11',
    6: '9 9 9 9 9 9',
  };
  for (const [count, expected] of Object.entries(sizes)) {
    const players = ['1', '2', '3', '4', '5', '6'].slice(0, Number(count));
    const first = deal(players, []);
    const counts = (hands: typeof first.hands) => players.map((id) => hands[id]!.length).join(' ');
    assert.equal(counts(first.hands), expected);
    assert.ok(first.hands[first.userTurn]!.includes('QC'));
    assert.deepEqual(first.exchange, []);

    const winners = players.toReversed();
    const { hands, exchange, userTurn } = deal(players, winners);
    assert.equal(counts(hands), expected);
    assert.equal(userTurn, winners.at(-1));
    const paid = [winners[0], winners.at(-1), winners[1], winners.at(-2)];
    assert.deepEqual(
      exchange.map(({ idUser, cards }) => [idUser, cards.length]),
      paid.map((id, place) => [id, place < 2 ? 2 : 1]).slice(0, players.length > 3 ? 4 : 2),
    );
    for (const { idUser, cards } of exchange) {
      assert.ok(cards.every((card) => hands[idUser]!.includes(card)));
    }
    assert.equal(Object.values(hands).flat().length, 54);
  }
});
