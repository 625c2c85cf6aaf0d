import assert from 'node:assert/strict';
import { test } from 'node:test';
import { colorPrice, untilNextOffers } from './wares';

test('the price of a colour follows its place and the promotion', () => {
  const colors: [place: number, promotion: number, price: number, before?: number][] = [
    [0, 15, 25, 30],
    [0, 0, 30],
    [1, 33, 53, 80],
    [2, 50, 100, 200],
  ];
  for (const [place, promotion, price, before] of colors) {
    const { price: paid, before: full } = colorPrice(place, promotion);
    assert.deepEqual([paid, full], [price, before]);
  }
});

test('the offers change at midnight in summer Paris', () => {
  const cases = {
    '22:30:00': '23h30',
    '21:59:30': '00h00',
    '22:00:00': '24h00',
    '10:05:00': '11h55',
  };
  for (const [time, left] of Object.entries(cases)) {
    assert.equal(untilNextOffers(new Date(`2026-05-04T${time}Z`)), left);
  }
});
