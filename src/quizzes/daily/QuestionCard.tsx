import { getMediaURL } from '../../shared/net/medias';
import { Asked } from '../play/Asked';
import { answersOf, titled } from '../records';
import type { Question } from './records';

interface QuestionCardProps {
  question: Omit<Question, 'id'>;
  /** From 1; 0 shows what was right, null: it is still open. */
  choice: number | null;
  onChoose?: (choice: number) => void;
  /** Points for the right answer. */
  reward?: number;
}

export function QuestionCard({
  question: { question, category, goodAnswer: good, media, ...answers },
  choice,
  onChoose = () => {},
  reward = 0,
}: QuestionCardProps) {
  const points = choice === good ? reward : 0;
  return (
    <Asked
      question={question}
      category={titled(category)}
      picture={media && getMediaURL('games/quizz_medias/', media)}
      of={answersOf(answers)}
      answer={choice === null ? null : { choice, good, points, index: 0 }}
      onChoose={onChoose}
    />
  );
}
