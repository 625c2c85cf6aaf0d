import { useState } from 'react';
import { number, record } from '../../shared/net/shapes';
import { dispatch } from '../../shared/state/store';
import { useLoaded } from '../../shared/ask/useLoaded';

const Waiting = record({ questionsReceivedNB: number });

/** Counts the questions that wait for an answer: `[some do, count again]`. */
export function useWaitingQuestions(): [boolean, () => void] {
  const [someWait, setSomeWait] = useState(false);
  const { refresh } = useLoaded({
    path: '/app/contents/questions/questionsReceivedShow.php',
    fields: { limitNBContents: 0, newVersionLoadAll: 1 },
    shape: Waiting,
    bare: true,
    onLoaded({ questionsReceivedNB: value }) {
      dispatch({ type: 'SET_QUESTIONS_RECEIVED_NB', value });
      if (value > 0) setSomeWait(true);
    },
  });
  return [someWait, refresh];
}
