import assert from 'node:assert/strict';
import { test } from 'node:test';
import { Criteria, Deck, Home } from './records';

test('adults meet nobody under age, whatever the service brings or has kept of their criteria', () => {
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
  const { ageMin, ageMax } = Criteria({ ageMin: 13, ageMax: 17 })!;
  assert.deepEqual([ageMin, ageMax], [18, 100]);
});

test('a hobby saved in English by an earlier version is the one offered today', () => {
  const { hobbiesChoosed } = Criteria({ hobbiesChoosed: ['Coffee', 'Café', 'Art', 'Tricot'] })!;
  assert.deepEqual(hobbiesChoosed, ['Café', 'Art', 'Tricot']);
});
