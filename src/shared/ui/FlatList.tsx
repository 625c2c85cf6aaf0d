import type { Ref } from 'react';
import type { FlatListProps } from 'react-native';
// The one place that may take it as it is.
// eslint-disable-next-line no-restricted-imports
import { FlatList as PlainList } from 'react-native';

export type FlatList<Item> = PlainList<Item>;

/** Hears a touch as `ScrollView` does. Apart from it, for it is heavy: the first screens come without it. */
export const FlatList = <Item,>(props: FlatListProps<Item> & { ref?: Ref<PlainList<Item>> }) => (
  <PlainList keyboardShouldPersistTaps="handled" {...props} />
);
