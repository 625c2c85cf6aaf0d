import { bottomSheet, feature, screen } from '../../shared/open/feature';
import type { Question } from './records';

declare global {
  interface Screens {
    /** The quiz of the day. */
    Quizz: undefined;
    /** A question for it, by a member. */
    QuizzCreate: undefined;
    /** Something is wrong with one of the questions just played. */
    QuizzReport: { dataQuestions: Question[] };
  }
  interface Sheets {
    modalVQuizCategory: { chosen: string; onPick: (category: string) => void };
  }
}

const page = { header: false } as const;

/** Five questions at a time, which the service draws from its own and those of members. */
export default feature({
  screens: {
    Quizz: screen(() => import('./Quizz'), { ...page, again: true }),
    QuizzCreate: screen(() => import('./QuizzCreate'), { ...page, again: true }),
    QuizzReport: screen(() => import('./QuizzReport'), page),
  },
  sheets: { modalVQuizCategory: bottomSheet(() => import('./sheets/Category')) },
});
