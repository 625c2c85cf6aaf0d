import type { ScreenProps } from '../../shared/open/names';
import { kinds } from '../kinds';
import { Editor } from './Editor';

export default function QuizzCommunityCreate({ route }: ScreenProps<'QuizzCommunityCreate'>) {
  return <Editor kind={kinds.quizz} id={route.params?.quizzID} />;
}
