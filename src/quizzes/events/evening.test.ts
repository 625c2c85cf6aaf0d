import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { LineEvent } from '../../shared/ask/useParty';
import type { Evening, EveningEvent } from './evening';
import { eveningStep, firstEvening, hears } from './evening';

const me = { idUser: '1', pseudo: 'camille', profile_img: '' };

const say = (type: string, told: object = {}, more: object = {}) =>
  hears.BTestEvent!({
    type,
    idUser: 'all',
    dataParty: { gameStatus: 'running', roundStatus: 'question', indexCurrentQuestion: 0, ...told },
    ...more,
  })!;
const song = say('startRound');
const choose = (choice: number): EveningEvent => ({ type: 'choose', choice });
const judged = (answer: object | null, index = 0): LineEvent => ({
  type: 'replied',
  to: String(index),
  answer,
});
const right = judged({ points: 7.5, scoreRound: 7.5, scoreRoundSec: 2.5, goodAnswer: 2 });
const ended = (...scores: number[]) =>
  say('endGame', {
    gameStatus: 'finished',
    dataUsers: scores.map((scoreGlobal, place) => ({ idUser: place + 1, scoreGlobal })),
  });

const pointsOf = ({ party }: Evening) => party?.dataUsers.find(({ idUser }) => idUser === '1');

/** What has happened, something of how it stands then, and what has followed from the last event. */
const cases: [string, (EveningEvent | LineEvent)[], (now: Evening) => unknown, unknown, string][] =
  [
    [
      'the countdown starts with whole seconds',
      [say('receiveInfosParty', { gameStatus: 'waiting' }, { timerLeftMS: 2500 })],
      (now) => now.startsIn,
      2,
      'tick',
    ],
    [
      'news for another member change nothing',
      [say('receiveInfosParty', {}, { idUser: 2 })],
      (now) => now.party,
      null,
      '',
    ],
    [
      'who comes late hears the song that plays',
      [say('receiveInfosParty', {}, { timerLeftMS: 4000 })],
      (now) => now.clock?.left,
      4000,
      '',
    ],
    [
      'a right answer scores',
      [song, choose(2), right],
      (now) => pointsOf(now)?.scoreGlobal,
      7.5,
      'good_answer_quizz',
    ],
    [
      'and does so once',
      [song, choose(2), right, right],
      (now) => pointsOf(now)?.scoreGlobal,
      7.5,
      '',
    ],
    ['the first answer counts', [song, choose(2), choose(3)], (now) => now.answer?.choice, 2, ''],
    [
      'an answer that got lost can be given again',
      [song, choose(2), judged(null)],
      (now) => now.answer,
      null,
      'voteLost',
    ],
    [
      'a verdict on the last song is none on this one',
      [song, choose(2), say('startRound', { indexCurrentQuestion: 1 }), choose(3), right],
      (now) => now.answer?.points,
      null,
      '',
    ],
    [
      'after the bell the service has the last word',
      [
        song,
        choose(2),
        say('endRound', { roundStatus: 'finished', dataUsers: [{ idUser: 1, scoreGlobal: 6 }] }),
        right,
      ],
      (now) => pointsOf(now)?.scoreGlobal,
      6,
      '',
    ],
    [
      'a missed song is told',
      [song, say('endRound', { roundStatus: 'finished' })],
      (now) => pointsOf(now)?.scoreRound,
      0,
      'negative vibrate',
    ],
    [
      'others’ answers float by, and go',
      [
        song,
        say('votePlayer', {}, { userInfos: { idUser: 2, scoreRound: 2.75 } }),
        say('votePlayer', {}, { userInfos: { idUser: 3 } }),
        { type: 'passed', key: 1 },
      ],
      (now) => now.votes.map(({ scoreRound }) => scoreRound),
      [0],
      '',
    ],
    [
      'the third place wins 500 Doro',
      [song, ended(1, 3, 2)],
      (now) => now.party?.gameStatus,
      'finished',
      'result win:500',
    ],
    [
      'once',
      [song, ended(1, 3, 2), ended(1, 3, 2)],
      (now) => now.party?.gameStatus,
      'finished',
      '',
    ],
    [
      'the fourth wins nothing',
      [song, ended(1, 3, 2, 4)],
      (now) => now.party?.gameStatus,
      'finished',
      'result',
    ],
    [
      'back on the line, an answer without a verdict is sent again',
      [song, choose(2), say('receiveInfosParty', {}, { timerLeftMS: 900 })],
      (now) => now.answer?.choice,
      2,
      'BTestEvent',
    ],
    [
      'one that was judged stays given',
      [song, choose(2), right, say('receiveInfosParty', {}, { timerLeftMS: 900 })],
      (now) => now.answer?.points,
      7.5,
      '',
    ],
    [
      'who is mute on a good line is given up in the end',
      [song, { type: 'over', why: 'unanswered' }],
      (now) => now.party,
      null,
      'noReturn',
    ],
  ];

for (const [name, events, look, expected, followed] of cases) {
  test(`blind test of the evening: ${name}`, () => {
    let evening = firstEvening(me);
    let effects: object[] = [];
    for (const event of events) [evening, ...effects] = eveningStep(evening, event);
    assert.deepEqual(look(evening), expected);
    assert.equal(effects.flatMap(inWords).join(' '), followed);
  });
}

function inWords(effect: object): string | string[] {
  const {
    send,
    do: does,
    name,
    words,
    doro,
    tell,
  } = effect as Record<string, string> & {
    tell?: { type: string };
  };
  if (does === 'win') return `win:${doro}`;
  return send ?? tell?.type ?? name ?? words ?? does ?? [];
}
