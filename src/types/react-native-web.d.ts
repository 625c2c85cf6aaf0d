declare module 'react-native-web' {
  import type { ReactElement } from 'react';

  /** Draws an element of the page that takes the app's own styles. */
  export function unstable_createElement(type: string, props: object): ReactElement;
}
