import { useEffect, useEffectEvent } from 'react';
import { useNavigation } from '../../shared/open/navigation';
import { openSheet } from '../../shared/open/openSheet';
import { dispatch, getState } from '../../shared/state/store';
import type { Kind } from '../kinds';
import { quizzesChanged } from '../records';
import { Creation } from './Creation';
import { Questions } from './Questions';

interface EditorProps {
  kind: Kind;
  /** Without it a new one is made first. */
  id?: string;
}

/** Where a member makes a quiz or a blind test, question by question. */
export function Editor({ kind, id }: EditorProps) {
  const navigation = useNavigation();

  const welcome = useEffectEvent(() => {
    const { popupInfoCreateQuizz, popupInfoCreateBTest } = getState().mainReducer;
    const isQuiz = kind.key === 'quizz';
    if ((isQuiz ? popupInfoCreateQuizz : popupInfoCreateBTest) !== 0) return;
    openSheet('modalWelcomeQuizz', { kind: kind.key });
    const type = isQuiz ? 'SET_USER_POPUP_CREATE_QUIZZ' : 'SET_USER_POPUP_CREATE_BLINDTEST';
    dispatch({ type, value: 1 });
  });
  useEffect(() => welcome(), []);
  // The lists below show it with what it holds by now.
  useEffect(() => () => quizzesChanged.send({ kind: kind.key }), [kind]);

  if (id) return <Questions kind={kind} id={id} />;
  // Its id belongs to the screen: loaded anew, the page opens the same quiz.
  return <Creation kind={kind} onCreated={(made) => navigation.setParams({ [kind.id]: made })} />;
}
