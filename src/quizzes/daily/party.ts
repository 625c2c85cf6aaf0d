import type { LifeEvent, Timer } from '../../shared/ask/useLife';
import type { Question } from './records';

/** Five questions, one after the other; null between two parties. */
export interface Party {
  questions: Question[];
  /** The question on screen; past the last one, the party is over. */
  at: number;
  /** What was chosen, from 1; 0 for no answer in time. */
  choices: number[];
}

export type PartyEvent =
  | { type: 'start'; questions: Question[] }
  | { type: 'choose'; choice: number }
  | { type: 'next' }
  | { type: 'home' };

/** The service is told each answer. */
export interface Answered {
  question: Question;
  choice: number;
}

/** Milliseconds to answer, and those in which the right answer is shown. */
export const times = { question: 16_000, answer: 2500 };
export const rewards = { points: 10, doro: 2 };

export const isOver = ({ at, questions }: Party) => at >= questions.length;
const isAnswered = ({ at, choices }: Party) => choices.length > at;

export function step(
  party: Party | null,
  event: PartyEvent | LifeEvent,
): [Party | null, ...(Timer<PartyEvent> | Answered)[]] {
  switch (event.type) {
    case 'start':
      return [{ questions: event.questions, at: 0, choices: [] }, bell];
    case 'home':
      return [null];
    case 'choose':
      return answer(party, event.choice);
    // Whoever looks elsewhere could look it up there.
    case 'away':
    case 'closed':
      return answer(party, 0);
    case 'next': {
      const next = party && { ...party, at: party.at + 1 };
      return next && !isOver(next) ? [next, bell] : [next];
    }
    case 'back':
      return [party];
  }
}

const bell = { after: times.question, tell: { type: 'choose', choice: 0 }, as: 'clock' } as const;

/** The first one counts, whether it comes from a finger, the bell or the way out. */
function answer(party: Party | null, choice: number): ReturnType<typeof step> {
  if (!party || isOver(party) || isAnswered(party)) return [party];
  return [
    { ...party, choices: [...party.choices, choice] },
    { question: party.questions[party.at]!, choice },
    { after: times.answer, tell: { type: 'next' }, as: 'clock' },
  ];
}

export function scoreOf({ questions, choices }: Party) {
  const right = choices.filter((choice, at) => choice === questions[at]!.goodAnswer).length;
  return {
    right,
    wrong: choices.length - right,
    /** In percent: those answered in time. */
    completed: Math.round((choices.filter(Boolean).length * 100) / questions.length),
    points: right * rewards.points,
    doro: right * rewards.doro,
  };
}
