import type { Request } from '../../shared/ask/useRequest';
import { bottomSheet, feature, screen } from '../../shared/open/feature';

declare global {
  interface Screens {
    QuizzReports: undefined;
    QuizzPending: undefined;
  }
  interface Sheets {
    modalEditQuizReport: {
      title: string;
      text: string;
      correct: (text: string) => Request<unknown>;
      /** For an answer that isn't the right one yet. */
      setRight?: () => Request<unknown>;
      /** It is an answer, and the right one. */
      isRight?: boolean;
    };
  }
}

const look = { flat: true, staff: true } as const;

/** The questions of the day: what members complain about, and what they send in. */
export default feature({
  screens: {
    QuizzReports: screen(() => import('./QuizzReports'), { ...look, title: 'Signalement VQuizz' }),
    QuizzPending: screen(() => import('./QuizzPending'), { ...look, title: 'Questions de quizz' }),
  },
  sheets: { modalEditQuizReport: bottomSheet(() => import('./EditPart')) },
});
