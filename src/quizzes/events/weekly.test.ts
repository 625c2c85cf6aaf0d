import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { LineEvent } from '../../shared/ask/useParty';
import type { Weekly, WeeklyEvent } from './weekly';
import { firstWeekly, hears, Home, isNear, weeklyStep } from './weekly';

const question = { question: '1 + 1 ?', answer1: '1', answer2: '2', answer3: '3', answer4: '4' };
const home = (told: object = {}): WeeklyEvent => ({
  type: 'home',
  home: Home({
    statusParticipate: 1,
    dataQuestions: Array.from({ length: 12 }, () => ({ ...question, goodAnswer: '2' })),
    ...told,
  })!,
});
const hear = (name: string, told: unknown = {}) => hears[name]!(told)!;
const launch = hear('WVQLaunch', { dataUsers: [{ idUser: 1 }, { idUser: 2 }, { idUser: 3 }] });
const next = hear('WVQNextQuestion');
const bell = hear('WVQTimerRound', 0);
const out = (idUser: number, finishPlace: number) =>
  hear('WVQDeleteParticipants', { idUser, finishPlace });
const choose = (choice: number): WeeklyEvent => ({ type: 'choose', choice });
const away = { type: 'away', at: 0 } as const;
const connected = { type: 'connected' } as const;
const running = {
  statusParty: 2,
  indexCurrentQuestion: 0,
  dataUsers: [{ idUser: 1 }, { idUser: 2 }],
};
const back = { type: 'back', at: 0 } as const;
/** The bell rings at this second. */
const tick = (at: number): WeeklyEvent => ({ type: 'time', seconds: 5, until: at * 1000 });
const anew = (at: number): WeeklyEvent => ({
  type: 'next',
  indexCurrentQuestion: null,
  until: at * 1000,
});
const wrong = (times: number) => Array.from({ length: times }, () => [choose(1), next]).flat();

/** What has happened, how things stand for member 1 then, and what has followed from the last event. */
const cases: [string, (WeeklyEvent | LineEvent)[], Partial<Weekly>, string][] = [
  [
    'who signed up says that they are there',
    [home(), hear('WVQAskOnline')],
    {},
    'WVQAddParticipants soon',
  ],
  [
    'who signed up stands there once, though the answer came late',
    [home({ participantsShow: ['own.svg'] }), { type: 'joined', picture: 'own.svg' }],
    { home: (home({ participantsShow: ['own.svg'] }) as { home: Home }).home },
    '',
  ],
  [
    'also where their page was still loading as they were asked',
    [connected, hear('WVQAskOnline'), home()],
    {},
    'WVQNewOnPage WVQAddParticipants soon',
  ],
  [
    'or as it began',
    [connected, hear('WVQAskOnline'), launch, home()],
    { stage: 'on', players: ['1', '2', '3'] },
    'WVQNewOnPage',
  ],
  ['others are not asked', [home({ statusParticipate: 0 }), hear('WVQAskOnline')], {}, ''],
  ['the launch opens the first question', [home(), launch], { stage: 'on', left: null }, ''],
  [
    'who came too late for the launch is told so',
    [home(), hear('WVQLaunch', { dataUsers: [{ idUser: 2 }] })],
    { stage: 'waiting', home: (home({ alreadyStarted: 1 }) as { home: Home }).home },
    '',
  ],
  [
    'a right answer',
    [home(), launch, choose(2)],
    { choice: 2, wrong: 0 },
    'WVQFinishRoundUsers good_answer goodAnswer',
  ],
  ['the first answer counts', [home(), launch, choose(2), choose(1)], { choice: 2, wrong: 0 }, ''],
  [
    'the ninth wrong one leaves one life',
    [home(), launch, ...wrong(8), choose(1)],
    { wrong: 9 },
    'WVQFinishRoundUsers lives:1 bad_answer disappointed',
  ],
  [
    'the tenth is the last',
    [home(), launch, ...wrong(9), choose(1)],
    { wrong: 10 },
    'WVQDeleteParticipants bad_answer disappointed',
  ],
  [
    'no answer in time costs no life',
    [home(), launch, bell],
    { choice: 0, wrong: 0 },
    'bad_answer disappointed',
  ],
  [
    'the next question is open again',
    [home(), launch, bell, next],
    { at: 1, choice: null, left: 10 },
    '',
  ],
  [
    'who is out can’t answer',
    [home(), launch, out(1, 3), choose(2)],
    { place: 3, choice: null },
    'cantVote',
  ],
  ['but sees what was right', [home(), launch, out(1, 3), bell], { choice: 5 }, ''],
  [
    'and watches until one is left',
    [home(), launch, out(1, 3), out(2, 2)],
    { stage: 'over', place: 3 },
    '',
  ],
  ['the third place wins', [home(), launch, out(1, 3)], { stage: 'on' }, 'badAnswer:3 win:3'],
  ['not in a test', [home({ isBeta: 1 }), launch, out(1, 3)], { stage: 'on' }, 'badAnswer:3'],
  [
    'the last one asks for the first place',
    [home(), launch, out(2, 3), out(3, 2)],
    { stage: 'over' },
    'WVQDeleteParticipants',
  ],
  [
    'also where somebody else went out while the line was cut',
    [home(), launch, connected, home({ statusParty: 2 }), out(3, 2)],
    { stage: 'over' },
    'WVQDeleteParticipants',
  ],
  [
    'and gets it once',
    [home(), launch, out(2, 3), out(3, 2), out(1, 1), out(1, 1)],
    { place: 1 },
    '',
  ],
  [
    'to turn away is to leave',
    [home(), launch, away],
    { players: ['2', '3'] },
    'WVQDeleteParticipants',
  ],
  ['and is told on the way back', [home(), launch, away, back], { place: 3 }, 'leaved:3'],
  [
    'who only watches leaves nothing, though they had signed up',
    [home({ ...running, dataUsers: [{ idUser: 2 }, { idUser: 3 }] }), away, back],
    { stage: 'on', place: null },
    '',
  ],
  [
    'who was away goes on where the others are',
    [home(), launch, choose(2), connected, home({ statusParty: 2, indexCurrentQuestion: 4 })],
    { at: 4, choice: null, isSure: true },
    '',
  ],
  [
    'an answer to the same question stays given, and is told again',
    [home(), launch, choose(2), connected, home(running)],
    { at: 0, choice: 2 },
    'WVQFinishRoundUsers',
  ],
  [
    'so is that they are out',
    [
      home(),
      launch,
      ...wrong(9),
      choose(1),
      connected,
      home({ ...running, indexCurrentQuestion: 9 }),
    ],
    { wrong: 10 },
    'WVQDeleteParticipants',
  ],
  [
    'the clock tells how many questions a cut line has lost, where the service doesn’t',
    [home(), launch, tick(10), anew(25), tick(25), connected, home({ statusParty: 2 }), tick(56)],
    { at: 3, choice: null, isSure: true },
    '',
  ],
  [
    'until then no answer is taken',
    [home(), launch, tick(10), connected, home({ statusParty: 2 }), choose(2)],
    { at: 0, choice: null },
    '',
  ],
  [
    'a party whose clock has ticked goes on, whatever the page says',
    [home(), launch, tick(10), home()],
    { stage: 'on', isSure: true },
    '',
  ],
  [
    'so does one that has just begun, though the page was asked for before that',
    [home(), launch, connected, home({ statusParty: 1 }), hear('WVQTimerRound', 9)],
    { stage: 'on', at: 0, left: 9 },
    '',
  ],
  [
    'one that is silent is over once the page has said so twice',
    [home(), launch, home(), home()],
    { stage: 'waiting' },
    'WVQNewOnPage',
  ],
  [
    'and takes the questions that it lacked',
    [home({ dataQuestions: null }), launch, tick(10), home()],
    { stage: 'on', home: (home() as { home: Home }).home, isSure: true },
    '',
  ],
  [
    'who comes while others play hears that it is too late',
    [home({ statusParty: 2 }), tick(10)],
    {
      stage: 'waiting',
      home: (home({ statusParty: 2, alreadyStarted: 1 }) as { home: Home }).home,
    },
    '',
  ],
  [
    'a party that ended meanwhile is over',
    [home(), launch, home({ statusParty: 3 })],
    { stage: 'over' },
    'WVQNewOnPage',
  ],
  [
    'without questions the party runs, and they are asked for',
    [home({ dataQuestions: null }), launch],
    { stage: 'on', isSure: false },
    '',
  ],
  [
    'an answer to none does nothing',
    [home({ dataQuestions: null }), launch, choose(1)],
    { choice: null },
    '',
  ],
];

for (const [name, events, expected, followed] of cases) {
  test(`weekly quiz: ${name}`, () => {
    let quiz = firstWeekly('1');
    let effects: object[] = [];
    for (const event of events) [quiz, ...effects] = weeklyStep(quiz, event);
    const fields = Object.keys(expected) as (keyof Weekly)[];
    assert.deepEqual(Object.fromEntries(fields.map((field) => [field, quiz[field]])), expected);
    assert.equal(effects.flatMap(inWords).join(' '), followed);
  });
}

test('weekly quiz: who has signed up is awake as it starts, not for days before', () => {
  const lit = (told: object, now: string) =>
    isNear(weeklyStep(firstWeekly('1'), home(told))[0], new Date(now));
  assert(lit({}, '2026-07-01T18:50:00Z') && lit({}, '2026-12-30T19:58:00Z'));
  assert(!lit({}, '2026-06-29T18:50:00Z') && !lit({}, '2026-07-01T12:00:00Z'));
  assert(!lit({ statusParticipate: 0 }, '2026-07-01T18:50:00Z'));
});

function inWords(effect: object): string | string[] {
  const { send, do: does, name, words, lives, place } = effect as Record<string, string>;
  if (send) return send;
  if (!does) return [];
  if (does === 'lost') return `lives:${lives}`;
  if (does === 'win') return `win:${place}`;
  return place ? `${words}:${place}` : (name ?? words ?? does);
}
