import type { ViewProps } from 'react-native';

/** For what stands beside a text: in a browser too, a touch there leaves the keyboard open. */
export const keepsKeyboard: ViewProps = {
  onMouseDown: (event: Event) => event.preventDefault(),
} as object;
