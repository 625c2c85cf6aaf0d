import type { ScreenProps } from '../../shared/open/names';
import { kinds } from '../kinds';
import { Editor } from './Editor';

export default function BlindTestCommunityCreate({
  route,
}: ScreenProps<'BlindTestCommunityCreate'>) {
  return <Editor kind={kinds.blindtest} id={route.params?.blindtestID} />;
}
