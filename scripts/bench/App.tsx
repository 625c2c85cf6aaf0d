import { lazy, Suspense, useState } from 'react';
import { Pressable, Text, View } from 'react-native';

const Feed = lazy(() => import('./Feed'));

/** Stands in for the app: what it is measured against, each under an address of its own. */
export function App() {
  const page = location.search.slice(1);
  if (page === 'empty') {
    return (
      <View role="article">
        <Answer />
      </View>
    );
  }
  return (
    <Suspense>
      <Feed plain={page === 'plain'} />
    </Suspense>
  );
}

function Answer() {
  const [isGiven, setGiven] = useState(false);
  return (
    <Pressable role="button" onPress={() => setGiven(true)}>
      <Text>{isGiven ? 'Merci' : 'Rozider'}</Text>
    </Pressable>
  );
}
