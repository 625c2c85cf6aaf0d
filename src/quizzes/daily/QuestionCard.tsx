import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { getMediaURL } from '../../shared/net/medias';
import { Motion } from '../../shared/ui/Motion';
import { Photo } from '../../shared/ui/Photo';
import { Text } from '../../shared/ui/Text';
import { unbroken } from '../../shared/words/texts';
import { Answers } from '../play/Answers';
import { answersOf } from '../records';
import type { Question } from './records';
import { titled } from './records';

interface QuestionCardProps {
  question: Omit<Question, 'id'>;
  /** From 1; 0 shows what was right, null: it is still open. */
  choice: number | null;
  onChoose?: (choice: number) => void;
  /** Points for the right answer. */
  reward?: number;
}

export function QuestionCard({ question, choice, onChoose, reward = 0 }: QuestionCardProps) {
  const isLow = useWindowDimensions().height < 700;
  const { category, goodAnswer: good, media } = question;
  const answers = answersOf(question);
  const points = choice === good ? reward : 0;
  const answer = choice === null ? null : { choice, good, points, index: 0 };
  return (
    <Motion motion="rise" style={styles.card}>
      {category !== '' && (
        <Text size="counter" color="quiet" center>
          {titled(category)}
        </Text>
      )}
      {media && (
        <Photo
          fit="contain"
          source={getMediaURL('games/quizz_medias/', media)}
          style={styles.picture}
        />
      )}
      <Text size={question.question.length > 80 ? 'heading' : 'screen'} role="heading" center>
        {unbroken(question.question)}
      </Text>
      <View style={styles.answers}>
        <Answers
          of={answers}
          answer={answer}
          isSmall={isLow || answers.some(({ length }) => length > 40)}
          onChoose={(next) => onChoose?.(next)}
        />
      </View>
    </Motion>
  );
}

const styles = StyleSheet.create({
  card: {
    gap: 10,
    padding: 16,
    borderRadius: 20,
    backgroundColor: 'white',
    boxShadow: '0px 12px 30px rgba(10,20,40,.24)',
  },
  picture: { width: '100%', height: 150, borderRadius: 10 },
  answers: { gap: 10, paddingTop: 4 },
});
