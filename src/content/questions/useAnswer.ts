import { useState } from 'react';
import type { Request } from '../../shared/ask/useRequest';
import { useRequest } from '../../shared/ask/useRequest';
import { session } from '../../shared/net/session';
import { keepContents } from '../../shared/state/contents';
import { authorForService } from '../../shared/state/records';
import { contentDeleted, profileOutdated } from '../../shared/state/signals';
import { dispatch, getState } from '../../shared/state/store';
import { Main } from '../../shared/words/common';
import { showToast } from '../../shared/ui/Toast';
import { textsNow } from '../../shared/words/texts';
import { useUnsentText } from '../../shared/media/unsent';
import { useSheet } from '../../shared/open/openSheet';
import { arrivalOfAnswer, arrivalOfDecision } from './arrival';
import type { Question } from './records';
import { questionAnswered } from './records';
import { QuestionsReceived } from './texts';

/** After these there is nothing left to answer: the sheet closes. */
const lastWords = [404, 250, 300, 120, 120.1];

/** What can be done with a question that waits: answer, delete or report it. */
export function useAnswer(question: Question) {
  const [written, write, forget] = useUnsentText(`answer ${question.id}`);
  const { leave } = useSheet();
  const [given, setGiven] = useState<string | null>(null);

  const [send] = useRequest(() => ({
    path: '/app/contents/questions/questionsReceivedActions.php',
    fields: {
      action: 'answer',
      idQuestionReceived: question.id,
      idElseUser: authorForService(question),
      answer: written,
      participationStatus: question.participationStatus,
    },
    arrival: arrivalOfAnswer(question.id, written),
    sheet: 'stays',
    onDone() {
      const answered = withAnswer(question, written);
      keepContents([answered]);
      questionAnswered.send(answered);
      // It counts them.
      profileOutdated.send();
      oneLessWaits();
      forget();
      setGiven(written);
      const asker = question.anonymous ? textsNow(Main).anonymous : question.pseudo;
      showToast(`${textsNow(QuestionsReceived).answered} ${asker}`);
    },
    onRefused(code) {
      if (lastWords.includes(code)) leave();
    },
  }));

  // It is gone at once, and comes back with the next load should the service refuse.
  const [takeAway] = useRequest((request: Request<unknown>, words: string) => ({
    ...request,
    unread: true,
    arrival: arrivalOfDecision(question.id),
    now() {
      forget();
      contentDeleted.send({ value: question.id, typeContent: 'question_received' });
      oneLessWaits();
    },
    onDone: () => showToast(words),
  }));

  return {
    written,
    write,
    /** The answer, once the service has taken it. */
    given,
    send: () => void (written.trim() && send()),
    remove: () =>
      void takeAway(
        {
          path: '/app/contents/contentDelete.php',
          fields: { idContent: question.id, type: 'question_received' },
        },
        textsNow(QuestionsReceived).deletedQuestion,
      ),
    report: (words: string) =>
      void takeAway(
        {
          path: '/app/contents/contentReport.php',
          fields: {
            idContent: question.id,
            typeContent: 'question_received',
            message: 'auto',
            hideQuestion: 1,
          },
        },
        words,
      ),
  };
}

function withAnswer(question: Question, message: string): Question {
  const { profile_img } = getState().profileUpdate.userInfos;
  return {
    ...question,
    answered: true,
    message,
    nbComments: 0,
    pseudoElseUser: session.pseudoUserSession,
    profileImgElseUser: profile_img,
  };
}

/** On the bell. */
function oneLessWaits(): void {
  const { questionsReceivedNB } = getState().notifications;
  dispatch({ type: 'SET_QUESTIONS_RECEIVED_NB', value: Math.max(0, questionsReceivedNB - 1) });
}
