import assert from 'node:assert/strict';
import { test } from 'node:test';
import { changeBet, followBet, openBet } from './bet';

test('a bet whose result was lost stays until the next one is open', () => {
  const news = (isOpen: boolean, side: 0 | 1, participants: number) =>
    followBet({
      isOpenedRezizido: isOpen,
      rezizidoInfos: { remainTime: 60, participants, rating: 1.5, side: 0 },
      choosedBet: side,
      betValue: 100 * side,
      userGigs: null,
    });
  news(true, 1, 13);
  changeBet(() => ({ phase: 'drawing', isLost: true }));
  // The service may still count it as open.
  for (const isOpen of [false, true]) {
    news(isOpen, 1, 13);
    assert.equal(openBet.get()?.isLost, true);
  }
  news(true, 0, 12);
  assert.deepEqual([openBet.get()?.phase, openBet.get()?.participants], ['open', 12]);
});
