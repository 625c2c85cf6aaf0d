import { signal, useSignal } from '../../shared/basics/signal';
import { numberOr, record } from '../../shared/net/shapes';
import { fromStart } from '../../shared/state/told';
import { useEffect, useEffectEvent, useState } from 'react';
import { useNavigation } from '../../shared/open/navigation';
import { openSheet } from '../../shared/open/openSheet';
import { showToast } from '../../shared/ui/Toast';
import { useTexts } from '../../shared/words/texts';
import type { Kind, KindKey } from '../kinds';
import { quizzesChanged } from '../records';
import { Creation } from './Creation';
import { Questions } from './Questions';

interface EditorProps {
  kind: Kind;
  /** Without it a new one is made first. */
  id?: string;
}

/** 0 while the member hasn't been told how it goes. */
const welcomes = fromStart(
  record({ popupInfoCreateQuizz: numberOr(1), popupInfoCreateBTest: numberOr(1) }),
);

const quizMade = signal<{ kind: KindKey; id: string }>();

/** Where a member makes a quiz or a blind test, question by question. */
export function Editor({ kind, id }: EditorProps) {
  const navigation = useNavigation();
  const { created } = useTexts(kind.texts);
  const [isNew] = useState(!id);

  const welcome = useEffectEvent(() => {
    const popup = kind.key === 'quizz' ? 'popupInfoCreateQuizz' : 'popupInfoCreateBTest';
    if (welcomes.get()[popup] !== 0) return;
    openSheet('modalWelcomeQuizz', { kind: kind.key });
    welcomes.set({ ...welcomes.get(), [popup]: 1 });
  });
  useEffect(() => welcome(), []);
  // The lists below show it with what it holds by now.
  useEffect(() => () => quizzesChanged.send({ kind: kind.key }), [kind]);

  // The screen that has sent it may have been left, and another one opened.
  useSignal(quizMade, (made) => {
    // Its id belongs to the screen: loaded anew, the page opens the same quiz.
    if (!id && made.kind === kind.key) navigation.setParams({ [kind.id]: made.id });
  });
  function goOn(made: string) {
    if (!navigation.isFocused()) {
      showToast(created);
      // It wasn't there yet when the lists were told that this screen had closed.
      quizzesChanged.send({ kind: kind.key });
    }
    quizMade.send({ kind: kind.key, id: made });
  }
  if (!id) return <Creation kind={kind} onCreated={goOn} />;
  return <Questions kind={kind} id={id} isNew={isNew} />;
}
