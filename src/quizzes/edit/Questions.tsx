import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet } from 'react-native';
import { ScrollView } from '../../shared/ui/Scroll';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useLoaded } from '../../shared/ask/useLoaded';
import { sendRequest } from '../../shared/ask/useRequest';
import { putBack } from '../../shared/basics/putBack';
import { signal, useSignal } from '../../shared/basics/signal';
import { changed, list, record } from '../../shared/net/shapes';
import { useNavigation } from '../../shared/open/navigation';
import { useLeaveGuard } from '../../shared/open/useLeaveGuard';
import { ask } from '../../shared/ui/Dialog';
import { Motion } from '../../shared/ui/Motion';
import { Icon } from '../../shared/ui/pictures/Icon';
import { Spinner } from '../../shared/ui/Spinner';
import { Text } from '../../shared/ui/Text';
import { showToast } from '../../shared/ui/Toast';
import { Main } from '../../shared/words/common';
import { useTexts } from '../../shared/words/texts';
import { Disc, FailedCard, Ground } from '../Ground';
import type { Kind, KindKey } from '../kinds';
import { actOn } from '../kinds';
import { QuizButton } from '../QuizButton';
import { QuizCard } from '../QuizCard';
import { fewestQuestions, pageOf, Question, quizzesChanged } from '../records';
import { Edit } from '../texts';
import { QuestionCard } from './QuestionCard';
import { QuestionForm } from './QuestionForm';

const questionAdded = signal<{ kind: KindKey; quiz: string; question: Question }>();

interface QuestionsProps {
  kind: Kind;
  id: string;
  /** It was made a moment ago. */
  isNew: boolean;
}

/** The questions of a member's own quiz, and the form for the next one. */
export function Questions({ kind, id, isNew }: QuestionsProps) {
  const words = useTexts(Edit);
  const own = useTexts(kind.texts);
  const main = useTexts(Main);
  const { bottom } = useSafeAreaInsets();
  const navigation = useNavigation();
  const [isWriting, setWriting] = useState(false);
  const page = useLoaded({
    path: kind.show.path,
    fields: { type: kind.show.one, [kind.id]: id },
    shape: pageOf(kind, id),
  });
  const questionsOf = {
    ...actOn(kind, kind.act.questions, { [kind.id]: id }),
    shape: record({ dataQuestions: list(Question) }),
  };
  const loaded = useLoaded(questionsOf);
  const questions = loaded.data?.dataQuestions ?? [];
  const isReady = questions.length >= fewestQuestions;
  const change = (next: (now: Question[]) => Question[]) =>
    loaded.change(({ dataQuestions }) => ({ dataQuestions: next(dataQuestions) }));

  // The screen that has sent it may have been left, and the same quiz opened again.
  useSignal(questionAdded, (added) => {
    if (added.kind !== kind.key || added.quiz !== id) return;
    change((now) => [...now.filter((each) => each.id !== added.question.id), added.question]);
  });

  const leave = useLeaveGuard(
    isWriting
      ? () => setWriting(false)
      : loaded.data && !isReady
        ? (go) => {
            const buttons = [main.leave, main.cancel];
            void ask({ title: own.unfinished, text: own.unfinishedText, buttons }).then(
              (button) => button === 0 && go(),
            );
          }
        : null,
  );
  const part = useEffectEvent((isHeld: boolean) => {
    if (isReady && !isHeld) showToast(own.created);
  });
  useEffect(
    () => navigation.addListener('beforeRemove', ({ defaultPrevented }) => part(defaultPrevented)),
    [navigation],
  );

  const remove = (question: Question) =>
    sendRequest({
      ...actOn(kind, 'deleteQuestion', { questionID: question.id }),
      unread: true,
      arrival: {
        look: {
          ...questionsOf,
          shape: changed(
            questionsOf.shape,
            ({ dataQuestions }) => dataQuestions.every((each) => each.id !== question.id) || null,
          ),
        },
      },
      now: () => change((now) => now.filter((each) => each.id !== question.id)),
      undo: () => change((now) => putBack(now, question, questions, (each) => each.id)),
    });

  const failed = [page, loaded].find(({ status }) => status === 'failed');
  const quiz = page.data?.[kind.record];
  return (
    <Ground
      kind={kind}
      title={own.create}
      right={
        isReady &&
        !isWriting && (
          <Disc kind={kind} bright icon="check-bold" label={words.finish} onPress={leave} />
        )
      }
    >
      {failed ? (
        <FailedCard
          error={failed.error}
          onRetry={() => [page, loaded].forEach((each) => each.data ?? each.refresh())}
        />
      ) : !quiz || !loaded.data ? (
        <Spinner size={44} color="white" />
      ) : isWriting ? (
        <QuestionForm
          kind={kind}
          quiz={id}
          known={questions}
          onAdded={(question) => {
            setWriting(false);
            questionAdded.send({ kind: kind.key, quiz: id, question });
            showToast(own.added);
            // What lies below was told when this screen closed: it counts one question more by now.
            if (!navigation.isFocused()) quizzesChanged.send({ kind: kind.key });
          }}
        />
      ) : (
        <ScrollView contentContainerStyle={[styles.page, { paddingBottom: bottom + 32 }]}>
          <QuizCard kind={kind} quiz={{ ...quiz, questions_nb: questions.length }} />
          <QuizButton
            dark
            kind={kind}
            icon="plus"
            label={own.add}
            onPress={() => setWriting(true)}
          />
          {!questions.length && (
            <Motion motion="grow" style={styles.created}>
              {isNew && (
                <>
                  <Icon name="check-circle" size={65} color="white" />
                  <Text size="screen" center color={kind.look.ink}>
                    {own.created}
                  </Text>
                </>
              )}
              <Text size="message" center color={kind.look.ink}>
                {own.least}
              </Text>
            </Motion>
          )}
          {questions.map((question) => (
            <QuestionCard
              key={question.id}
              kind={kind}
              question={question}
              onDelete={() => remove(question)}
            />
          ))}
        </ScrollView>
      )}
    </Ground>
  );
}

const styles = StyleSheet.create({
  page: { gap: 12, paddingTop: 4, paddingHorizontal: 16 },
  created: { alignItems: 'center', gap: 8, paddingVertical: 32 },
});
