/*
 * Checks the rules of the party by calling step directly, without a line, a clock or a screen.
 * States are built by feeding events one after another, and the effects that step returns are only
 * looked at, never carried out. What a timer would tell, such as 'goOn' or 'gone', therefore has
 * to be passed in by hand. For questions between two phones, the answer of one state is turned
 * into the event that another hears.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Game } from './game';
import { mostTries, newGame, step } from './game';

const player = (idUser: string) => ({ idUser, pseudo: idUser, profileImg: '', isAnonymous: false });
const party = {
  idJustPrice: '7',
  idUser1: 'one',
  idUser2: 'two',
  infosUser1: player('one'),
  infosUser2: player('two'),
  gigs: 50,
  number: 512,
};
/**
 * Past the intro and sure how it stands; without both, step would ignore a guess.
 */
const playing: Game = { ...newGame(party, 'one'), stage: 'play', timer: 20, isSure: true };
type Event = Parameters<typeof step>[1];
/**
 * Each step gets only the game of the one before. Effects of earlier steps are dropped, so the
 * result holds those of the last event alone.
 */
const after = (start: Game, ...events: Event[]) =>
  events.reduce<ReturnType<typeof step>>(([now], event) => step(now, event), [start]);
const guessed = (idUser: string, number: number): Event => ({
  type: 'guessed',
  idUser,
  idUser1: 'one',
  idUser2: 'two',
  number,
});
const goOn: Event = { type: 'goOn' };
/**
 * A report that nobody won stays in the list as null, so [null] is one report and [] is none.
 */
const reports = ([, ...effects]: ReturnType<typeof step>) =>
  effects.flatMap((effect) => ('do' in effect && effect.do === 'report' ? [effect.winner] : []));

test('a guess is a whole number from 1 to 1000, in one’s own turn, one at a time', () => {
  const sent = (game: Game, text: string) =>
    step(game, { type: 'guess', text }).some((effect) => 'send' in effect);
  // '1e2' and '12.5' would pass Number(), but only digits are let through; '0' and '1001' are
  // digits outside the range.
  for (const text of ['', ' ', '0', '1001', '12.5', '-3', 'abc', '1e2']) {
    assert.equal(sent(playing, text), false, text);
  }
  assert.equal(sent(playing, ' 512 '), true);
  assert.equal(sent({ ...playing, sent: '3' }, '512'), false);
  assert.equal(sent({ ...playing, turn: 'two' }, '512'), false);
});

test('wrong guesses narrow the range and pass the turn; the finder alone reports, once', () => {
  // 300 is below 512 and lifts `low`, 800 is above it and lowers `high`; each 'goOn' counts one
  // try and passes the turn.
  const [first] = after(playing, guessed('one', 300), goOn, guessed('two', 800), goOn);
  assert.deepEqual([first.low, first.high, first.turn, first.tries], [300, 800, 'one', 2]);
  // 900 is too high as well, but the range never widens again: min(800, 900) stays 800.
  const [wide] = after(first, guessed('one', 900), goOn);
  assert.deepEqual([wide.low, wide.high], [300, 800]);
  // It is the other one's turn by now. A guess that the service passes on counts whoever's turn it
  // is; only typing one is bound to the turn.
  const found = after(wide, guessed('one', 512));
  assert.deepEqual([found[0].stage, found[0].winner, reports(found)], ['end', 'one', ['one']]);
  assert.deepEqual(reports(after(found[0], guessed('one', 512))), []);
  // The phone of the finder reports, and this one belongs to 'one'.
  assert.deepEqual(reports(after(wide, guessed('two', 512))), []);
});

test('nobody pays after eleven tries, or when somebody leaves; who is back in time plays on', () => {
  // With ten tries used, this wrong guess is the eleventh. The party ends only at 'goOn', after
  // the guess has been shown.
  const last = after({ ...playing, tries: mostTries - 1 }, guessed('one', 3), goOn);
  assert.deepEqual([last[0].stage, last[0].winner, reports(last)], ['end', null, [null]]);

  const left = after(playing, { type: 'inactive', idUser: 'two' });
  assert.deepEqual(reports(after(left[0], { type: 'gone' })), [null]);
  // The question proves that the other is back and clears the mark, so a 'gone' that still comes
  // does nothing.
  const [back] = after(left[0], { type: 'asked', idUser: 'two', idElseUser: 'one' });
  assert.deepEqual(reports(after(back, { type: 'gone' })), []);
  // Found while the other was being waited for: that stands.
  const [won] = after(left[0], guessed('one', 512));
  assert.deepEqual(reports(after(won, { type: 'gone' })), []);

  const [gone] = after(playing, { type: 'over', why: 'away' });
  assert.equal(gone.left, 'one');
  // The other one had found it by then, as the room tells.
  const told = after(gone, { type: 'told', winner: 'two' });
  assert.deepEqual([told[0].winner, told[0].left, reports(told)], ['two', null, []]);
});

/** Asks the phone of the second player, as the service passes it on. */
function ask(game: Game): Event {
  const event = { type: 'asked', idUser: 'one', idElseUser: 'two' } as const;
  // Only the answer matters here; the game that step returns with it is left out.
  const [, ...effects] = step(game, event);
  const sent = effects.find((effect) => 'send' in effect);
  return { type: 'standing', ...(sent as unknown as { data: object }).data } as Event;
}

test('a phone that asks how it stands hears who hides by a 1, as from the service', () => {
  const infosUser1 = { ...player('one'), isAnonymous: true };
  const told = ask({ ...playing, party: { ...party, infosUser1 }, me: 'two' }) as unknown as {
    infosParty: { infosParty: Record<string, { isAnonymous: unknown }> };
  };
  // Nested twice: the outer one is how the party stands, the inner one the party with its players.
  const { infosParty: players } = told.infosParty;
  assert.deepEqual(
    [1, 2].map((place) => players[`infosUser${place}`]!.isAnonymous),
    [1, 0],
  );
});

test('a guess that was lost with the line is sent again, and only then', () => {
  const other: Game = { ...playing, me: 'two' };
  const [sent] = step(playing, { type: 'guess', text: '300' });
  // The state that 'wonder' leaves behind: the guess is still held as sent, but the member no
  // longer knows how it stands.
  const cut: Game = { ...sent, isSure: false };
  // A guess counts as lost if it is still the member's turn and the tries are as they knew them.
  // The third case needs the tries: the turn is back at 'one', but two tries instead of 0 show
  // that the guess arrived.
  const cases: [what: string, theirs: Game, isSent: boolean, turn: string, tries: number][] = [
    ['it never arrived', other, true, 'one', 0],
    ['it is being shown', after(other, guessed('one', 300))[0], false, 'two', 1],
    [
      'it has been answered',
      after(other, guessed('one', 300), goOn, guessed('two', 800), goOn)[0],
      false,
      'one',
      2,
    ],
    ['they were away too, and know less', { ...other, isSure: false }, true, 'one', 0],
  ];
  for (const [what, theirs, isSent, turn, tries] of cases) {
    const [next, ...effects] = step(cut, ask(theirs));
    assert.equal(
      effects.some((effect) => 'send' in effect),
      isSent,
      what,
    );
    assert.deepEqual([next.isSure, next.turn, next.tries], [true, turn, tries], what);
  }
  // Whose turn comes after the guess has all their time, however late it was.
  const [late] = after({ ...other, timer: 3 }, guessed('one', 300));
  // The other's clock stood at 3 when the guess came; while it is shown, the answer gives the next
  // turn's full 20.
  assert.equal(step(cut, ask(late))[0].timer, 20);
  // It was the right one, and the answer alone tells it.
  const found = step({ ...cut, sent: '512' }, ask(after(other, guessed('one', 512))[0]));
  // The finder's phone reports here too, because it never heard its own guess come back.
  assert.deepEqual([found[0].winner, reports(found)], ['one', ['one']]);
  // This device knows more than the other one, which was away as well.
  const [ahead] = after(playing, guessed('one', 300), goOn);
  const [stays] = step({ ...ahead, isSure: false }, ask({ ...other, isSure: false }));
  // The answer counts 0 tries against 1 known here, so turn, tries and range stay as they were.
  assert.deepEqual([stays.turn, stays.tries, stays.low], ['two', 1, 300]);
});
