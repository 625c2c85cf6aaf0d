import { useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useStore } from '../../../shared/state/store';

export const topBarHeight = 65;
export const storiesHeight = 85;
export const tabsHeight = 44;

/** What stands above the feeds: the phone's own bar, the top bar, the stories if there are any, the tabs. */
export function useHead() {
  const { top } = useSafeAreaInsets();
  const hasStories = useStore((state) => state.storiesReducer.dataStories.length > 0);
  const stories = hasStories ? storiesHeight : 0;
  return { top, stories, height: top + topBarHeight + stories + tabsHeight };
}

const open = 2;

/** The photo contest takes photos. */
export const useContestOpen = () =>
  useStore((state) => state.mainReducer.vuzidirizoStatus === open);

/** On a low phone what the day brings makes itself small, so that the first content is in sight. */
export const useLow = () => useWindowDimensions().height < 700;
