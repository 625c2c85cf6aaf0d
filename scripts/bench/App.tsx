import { lazy, Suspense } from 'react';
import { Text, View } from 'react-native';

const Feed = lazy(() => import('./Feed'));

/** Stands in for the app: what it is measured against, each under an address of its own. */
export function App() {
  const page = location.search.slice(1);
  if (page === 'empty') {
    return (
      <View role="article">
        <Text>Rozider</Text>
      </View>
    );
  }
  return (
    <Suspense>
      <Feed plain={page === 'plain'} />
    </Suspense>
  );
}
