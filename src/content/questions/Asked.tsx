import { StyleSheet } from 'react-native';
import { openSheet } from '../../shared/open/openSheet';
import { Button } from '../../shared/ui/Button';
import { PagedList } from '../../shared/lists/PagedList';
import { useTexts } from '../../shared/words/texts';
import { Content } from '../card/Content';
import { QuestionSkeleton } from './QuestionSkeleton';
import { SentQuestion } from './SentQuestion';
import { QuestionsReceived } from './texts';
import { useQuestions } from './useQuestions';

/** What the member asked others, answered or not. */
export function Asked() {
  const texts = useTexts(QuestionsReceived);
  const list = useQuestions('asked');

  return (
    <PagedList
      list={list}
      kindOf={({ answered }) => (answered ? 'answered' : 'waiting')}
      skeleton={<QuestionSkeleton />}
      header={
        <Button
          icon="shuffle-variant"
          label={texts.askRandom}
          onPress={() => openSheet('modalAskQuestionRandom', { onSent: list.refresh })}
          style={styles.ask}
        />
      }
      empty={{ icon: 'comment-question', title: texts.noAsked, text: texts.noAskedDesc }}
    >
      {(question) =>
        question.answered ? (
          <Content item={question} backgroundColored />
        ) : (
          <SentQuestion question={question} />
        )
      }
    </PagedList>
  );
}

const styles = StyleSheet.create({ ask: { marginVertical: 16 } });
