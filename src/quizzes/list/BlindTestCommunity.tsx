import type { ScreenProps } from '../../shared/open/names';
import { kinds } from '../kinds';
import { QuizList } from './QuizList';

export default function BlindTestCommunity({ route }: ScreenProps<'BlindTestCommunity'>) {
  return <QuizList kind={kinds.blindtest} friend={route.params?.selectToPlayWithFriend} />;
}
