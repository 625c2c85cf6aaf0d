import { useGreeted } from '../greeting';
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

/** On a low phone a newcomer, who is greeted there, would see the offers of the shop and no content. */
export function useShopRoom(welcome: boolean): boolean {
  const isGreeted = useGreeted();
  return useWindowDimensions().height >= 700 || !welcome || isGreeted;
}
