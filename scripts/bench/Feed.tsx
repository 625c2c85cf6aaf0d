import { NavigationContext } from '@react-navigation/native';
import type { ContextType } from 'react';
import { useEffect } from 'react';
import { FlatList } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { list } from '../../src/shared/net/shapes';
import { contentKey } from '../../src/shared/state/ids';
import { DataContent } from '../../src/shared/state/records';
import { Look } from '../../src/shared/ui/Look';
import { Content } from '../../src/content/card/Content';
import { hideSplash } from '../../src/platform/splash';
import { ContentList } from '../../src/content/ContentList';

declare const contents: unknown;

const rows = list(DataContent)(contents)!;
const whole = {
  rows,
  status: 'ready',
  refreshing: false,
  loadingMore: false,
  atEnd: true,
  refresh() {},
  more() {},
} as const;

/** A screen that is never left. */
const still = {
  addListener: () => () => undefined,
  isFocused: () => true,
} as unknown as ContextType<typeof NavigationContext>;

/** A long feed in the app's list; `plain` in React Native's own. */
export default function Feed({ plain }: { plain: boolean }) {
  useEffect(() => void hideSplash(), []);
  return (
    <SafeAreaProvider>
      <Look>
        <NavigationContext.Provider value={still}>
          {plain ? (
            <FlatList
              data={rows}
              keyExtractor={contentKey}
              renderItem={({ item }) => <Content item={item} />}
            />
          ) : (
            <ContentList list={whole} empty={{ title: '' }} />
          )}
        </NavigationContext.Provider>
      </Look>
    </SafeAreaProvider>
  );
}
