import { useEffect, useEffectEvent, useState } from 'react';
import { postForm } from '../../shared/net/requests';
import { number, record } from '../../shared/net/shapes';
import { dispatch } from '../../shared/state/store';
import { Main } from '../../shared/words/common';
import { useTexts } from '../../shared/words/texts';
import { showToast } from '../../shared/ui/Toast';

const Waiting = record({ questionsReceivedNB: number });

/** Counts the questions that wait for an answer: `[some do, count again]`. */
export function useWaitingQuestions(): [boolean, () => void] {
  const [someWait, setSomeWait] = useState(false);
  const { errorOccured } = useTexts(Main);

  async function count(): Promise<boolean> {
    const reply = await postForm({
      path: '/app/contents/questions/questionsReceivedShow.php',
      fields: { limitNBContents: 0, newVersionLoadAll: 1 },
      shape: Waiting,
    });
    if (reply.outcome !== 'done') {
      showToast(errorOccured);
      return false;
    }
    const value = reply.data.questionsReceivedNB;
    dispatch({ type: 'SET_QUESTIONS_RECEIVED_NB', value });
    return value > 0;
  }
  const start = useEffectEvent(count);
  useEffect(() => void start().then(setSomeWait), []);

  return [someWait, () => void count().then((some) => setSomeWait(some || someWait))];
}
