import { useState } from 'react';
import { number, record, telling } from '../../shared/net/shapes';
import { dispatch } from '../../shared/state/store';
import { useLoaded } from '../../shared/ask/useLoaded';

/** How many questions wait for an answer: every badge shows it as soon as it is known. */
export const waitingQuestions = {
  path: '/app/contents/questions/questionsReceivedShow.php',
  fields: { limitNBContents: 0, newVersionLoadAll: 1 },
  shape: telling(record({ questionsReceivedNB: number }), ({ questionsReceivedNB: value }) =>
    dispatch({ type: 'SET_QUESTIONS_RECEIVED_NB', value }),
  ),
  bare: true,
};

/** Counts them: `[some wait, count again]`. */
export function useWaitingQuestions(): [boolean, () => void] {
  const [someWait, setSomeWait] = useState(false);
  const { refresh } = useLoaded({
    ...waitingQuestions,
    onLoaded({ questionsReceivedNB }) {
      if (questionsReceivedNB > 0) setSomeWait(true);
    },
  });
  return [someWait, refresh];
}
