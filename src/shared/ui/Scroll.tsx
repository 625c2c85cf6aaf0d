import type { Ref } from 'react';
import type { FlatListProps, ScrollViewProps } from 'react-native';
// The one place that may take them as they are.
// eslint-disable-next-line no-restricted-imports
import { FlatList as PlainList, ScrollView as PlainScroll } from 'react-native';

export type ScrollView = PlainScroll;
export type FlatList<Item> = PlainList<Item>;

// While somebody types, a touch is for the button below it: otherwise it would only close the keyboard.

export const ScrollView = (props: ScrollViewProps & { ref?: Ref<PlainScroll> }) => (
  <PlainScroll keyboardShouldPersistTaps="handled" {...props} />
);

export const FlatList = <Item,>(props: FlatListProps<Item> & { ref?: Ref<PlainList<Item>> }) => (
  <PlainList keyboardShouldPersistTaps="handled" {...props} />
);
