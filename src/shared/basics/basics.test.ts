import assert from 'node:assert/strict';
import { test } from 'node:test';
import { randomBetween, shuffle } from './chance';
import { wholePart } from './numbers';
import { hearServiceTime, serviceTime } from './serviceTime';
import { clock } from './time';

test('a clock gains its hours from the first one on and drops whole days', () => {
  const cases: [number, string][] = [
    [500, '00:00'],
    [309_000, '05:09'],
    [3_909_000, '1:05:09'],
    [90_000_000, '1:00:00'],
  ];
  for (const [duration, shown] of cases) assert.equal(clock(duration), shown);
});

test('on a device that is an hour ahead, answers tell what time it is', () => {
  const told = (ahead: number) => {
    hearServiceTime(new Date(Date.now() - ahead).toUTCString());
    return Math.round((Date.now() - serviceTime()) / 60_000);
  };
  assert.equal(told(3_600_000), 60);
  hearServiceTime(null);
  assert.equal(told(3_605_000), 60);
  assert.equal(told(0), 0);
});

test('whole parts are cut toward zero, from text too', () => {
  assert.deepEqual(['66.6', 2.7, -2.7].map(wholePart), [66, 2, -2]);
});

test('draws keep to their bounds and reach both', () => {
  const drawn = new Set(Array.from({ length: 500 }, () => randomBetween(0.5, 4.5)));
  assert.deepEqual([...drawn].sort(), [1, 2, 3, 4]);
});

test('shuffling keeps every item and the list it was given', () => {
  const cars = [1, 2, 3, 3];
  assert.deepEqual(shuffle(cars).sort(), [1, 2, 3, 3]);
  assert.deepEqual(cars, [1, 2, 3, 3]);
});
