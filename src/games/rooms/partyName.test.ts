import assert from 'node:assert/strict';
import { test } from 'node:test';
import { partyName } from './partyName';

test('parties are called by their game, its kind and their quiz', () => {
  const quiz = { title: 'Capitales', icon: '' };
  for (const [game, partyType, dataQuizz, name] of [
    ['battleship', null, null, 'Bataille navale'],
    ['veva', null, null, 'Veva (chacun pour soi)'],
    ['veva', 2, null, 'Veva (en équipe)'],
    ['vovuvoraded', 1, null, 'Vovuvor Aded (1vs1)'],
    ['quizz', null, quiz, 'Quizz "Capitales"'],
    ['one of tomorrow', null, null, 'one of tomorrow'],
  ] as const) {
    assert.equal(partyName({ game, partyType, dataQuizz }, 'FR'), name);
  }
});
