import type { ScreenProps } from '../../shared/open/names';
import { Repost } from './Repost';
import { Write } from './Write';

/** Where members write: a new content, or a word to go with one that they show on. */
export default function ContentCreate({ route }: ScreenProps<'contentCreate'>) {
  const params = route.params ?? {};
  return 'contentReposted' in params ? <Repost item={params} /> : <Write {...params} />;
}
