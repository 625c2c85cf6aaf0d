import { StyleSheet, View } from 'react-native';
import { useSignal } from '../../shared/basics/signal';
import { PagedList } from '../../shared/lists/PagedList';
import { useTogether } from '../../shared/state/apart';
import { Text } from '../../shared/ui/Text';
import { useTexts } from '../../shared/words/texts';
import { Content } from '../card/Content';
import { LinkBanner } from './LinkBanner';
import { QuestionSkeleton } from './QuestionSkeleton';
import { questionAnswered } from './records';
import { QuestionsReceived } from './texts';
import { useOpenQuestion } from './useOpenQuestion';
import { useQuestions } from './useQuestions';
import { WaitingQuestion } from './WaitingQuestion';

/** What the member was asked: first what waits, then what they answered. */
export function Received({ onShareLink }: { onShareLink: () => void }) {
  const texts = useTexts(QuestionsReceived);
  const list = useQuestions('received');
  const shown = useTogether(list.rows);
  const waiting = shown.filter(({ answered }) => !answered).length;
  const open = useOpenQuestion();
  useSignal(questionAnswered, (question) =>
    list.change((rows) => {
      const others = rows.filter(({ id }) => id !== question.id);
      const stillWaiting = others.filter(({ answered }) => !answered);
      return [...stillWaiting, question, ...others.filter(({ answered }) => answered)];
    }),
  );

  return (
    <PagedList
      list={list}
      kindOf={({ answered }) => (answered ? 'answered' : 'waiting')}
      skeleton={<QuestionSkeleton />}
      header={
        <>
          <LinkBanner onPress={onShareLink} />
          {waiting > 0 && <Heading>{texts.questionsDesc}</Heading>}
          {waiting === 0 && shown.length > 0 && (
            <View style={styles.nothing}>
              <Text size="heading" center>
                {texts.noReceived}
              </Text>
              <Text color="quiet" center>
                {texts.noReceivedDesc}
              </Text>
            </View>
          )}
        </>
      }
      empty={{
        icon: 'comment-question-outline',
        title: texts.noReceived,
        text: texts.noReceivedDesc,
      }}
    >
      {(question, place) =>
        question.answered ? (
          <View>
            {place === waiting && <Heading>{texts.answeredQuestions}</Heading>}
            <Content item={question} backgroundColored />
          </View>
        ) : (
          <WaitingQuestion question={question} onOpen={() => open(question.id)} />
        )
      }
    </PagedList>
  );
}

function Heading({ children }: { children: string }) {
  return (
    <Text size="heading" role="heading" style={styles.heading}>
      {children}
    </Text>
  );
}

const styles = StyleSheet.create({
  heading: { marginTop: 12, marginBottom: 12, marginHorizontal: 16 },
  nothing: { gap: 4, paddingVertical: 24, paddingHorizontal: 40 },
});
