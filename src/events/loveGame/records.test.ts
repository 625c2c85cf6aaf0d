import assert from 'node:assert/strict';
import { test } from 'node:test';
import { Criteria, Deck, Home } from './records';

test('adults meet nobody under age, whatever the service brings', () => {
  const people = [17, 18, null].map((age, place) => ({ id: place + 1, age }));
  const ids = (found?: { id: string }[]) => found?.map(({ id }) => id);
  const home = Home({ usersLikes: people, usersMatches: people });
  for (const list of [
    Deck({ usersSwipe: people })?.usersSwipe,
    home?.usersLikes,
    home?.usersMatches,
  ]) {
    assert.deepEqual(ids(list), ['2', '3']);
  }
});

test('a range chosen before the member came of age is to be saved anew', () => {
  const read = (from: number, to: number) => {
    const { ageMin, ageMax, isOutgrown } = Criteria({ ageMin: from, ageMax: to })!;
    return [ageMin, ageMax, isOutgrown];
  };
  assert.deepEqual(read(15, 17), [18, 100, true]);
  assert.deepEqual(read(18, 30), [18, 30, false]);
});

test('a hobby saved in English by an earlier version is the one offered today', () => {
  const { hobbiesChoosed } = Criteria({ hobbiesChoosed: ['Coffee', 'Café', 'Art', 'Tricot'] })!;
  assert.deepEqual(hobbiesChoosed, ['Café', 'Art', 'Tricot']);
});
