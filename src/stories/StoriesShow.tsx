/*
 * Picks between two presentations by the route's params: a story handed over whole is shown alone,
 * otherwise the params go to the paging viewer; both learn whether the screen has focus and close
 * by going back.
 */
import { useIsFocused } from '@react-navigation/native';
import type { ScreenProps } from '../shared/open/names';
import { LoneStory } from './LoneStory';
import { Viewer } from './Viewer';

export default function StoriesShow({ route, navigation }: ScreenProps<'StoriesShow'>) {
  const isFocused = useIsFocused();
  const { story, idUser, idStory, first } = route.params;
  return story ? (
    <LoneStory story={story} playing={isFocused} onClose={navigation.goBack} />
  ) : (
    <Viewer
      // A notification may lead here while others are shown.
      key={[idUser, idStory, first].join()}
      wanted={route.params}
      isFocused={isFocused}
      onClose={navigation.goBack}
    />
  );
}
