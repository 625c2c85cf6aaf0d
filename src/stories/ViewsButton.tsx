/*
 * Loads the views of the member's stories in one request, picks out the story asked for, and shows
 * the count on a button at the page's lower right. Pressing it hands the viewers found to the next
 * screen.
 */
import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useLoaded } from '../shared/ask/useLoaded';
import { pushScreen } from '../shared/open/navigation';
import { useTogether } from '../shared/state/apart';
import { inRow } from '../shared/ui/inRow';
import { Icon } from '../shared/ui/pictures/Icon';
import { Text } from '../shared/ui/Text';
import { showToast } from '../shared/ui/Toast';
import { Touchable } from '../shared/ui/Touchable';
import { useTexts } from '../shared/words/texts';
import { AllViews } from './records';
import { usePageEdges } from './StoryPage';
import { StoriesShow } from './texts';

/** How many have seen one of the member's own stories; it leads to who they are. */
export function ViewsButton({ idStory }: { idStory: string }) {
  const texts = useTexts(StoriesShow);
  const { bottom } = useSafeAreaInsets();
  const { x, y } = usePageEdges();
  const { data } = useLoaded({
    path: '/app/contents/stories/storiesShow.php',
    fields: { type: 'getStoriesViews' },
    shape: AllViews,
  });

  // Undefined while nothing is loaded or when the story has no entry: the count is then 0 and a
  // press shows an error. An empty list still opens the screen.
  const views = data?.storySessionViews.find((each) => each.idStory === idStory)?.dataUsers;
  const count = useTogether(views ?? []).length;
  // Keeps 8 above the largest of safe area, page edge and 12: with bottom 34 and y 20 it sits at
  // 42, with both 0 at 20.
  return (
    <Touchable
      accessibilityLabel={`${texts.views} : ${count}`}
      onPress={() =>
        views ? pushScreen('StoriesViewsShow', { idStory, viewers: views }) : showToast(texts.error)
      }
      style={[styles.button, { right: x + 16, bottom: Math.max(bottom, y, 12) + 8 }]}
    >
      <Text size="button" color="white">
        {count}
      </Text>
      <Icon name="eye" size={22} color="white" />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    ...inRow(8),
    height: 44,
    paddingHorizontal: 16,
    borderRadius: 22,
    backgroundColor: 'rgba(0,0,0,.5)',
  },
});
