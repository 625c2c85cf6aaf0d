import type { ScreenProps } from '../../shared/open/names';
import { kinds } from '../kinds';
import { QuizList } from './QuizList';

export default function QuizzCommunity({ route }: ScreenProps<'QuizzCommunity'>) {
  const { selectToPlayWithFriend, selectToPlayInLive } = route.params ?? {};
  return (
    <QuizList kind={kinds.quizz} friend={selectToPlayWithFriend} withLive={selectToPlayInLive} />
  );
}
