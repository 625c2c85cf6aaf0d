import type { ScreenProps } from '../../shared/open/names';
import { kinds } from '../kinds';
import { QuizPage } from './QuizPage';

export default function BlindTestCommunityShow({ route }: ScreenProps<'BlindTestCommunityShow'>) {
  const { blindtestID, ...arrival } = route.params;
  return <QuizPage key={blindtestID} kind={kinds.blindtest} id={blindtestID} {...arrival} />;
}
