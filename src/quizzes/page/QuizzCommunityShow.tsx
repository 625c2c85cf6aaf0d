import type { ScreenProps } from '../../shared/open/names';
import { kinds } from '../kinds';
import { QuizPage } from './QuizPage';

export default function QuizzCommunityShow({ route }: ScreenProps<'QuizzCommunityShow'>) {
  const { quizzID, ...arrival } = route.params;
  return <QuizPage key={quizzID} kind={kinds.quizz} id={quizzID} {...arrival} />;
}
