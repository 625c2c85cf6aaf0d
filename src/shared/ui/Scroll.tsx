import type { Ref } from 'react';
import type { ScrollViewProps } from 'react-native';
// The one place that may take it as it is.
// eslint-disable-next-line no-restricted-imports
import { ScrollView as PlainScroll } from 'react-native';

export type ScrollView = PlainScroll;

/** While somebody types, a touch is for the button below it: otherwise it would only close the keyboard. */
export const ScrollView = (props: ScrollViewProps & { ref?: Ref<PlainScroll> }) => (
  <PlainScroll keyboardShouldPersistTaps="handled" {...props} />
);
