declare module 'react-native-web' {
  import type { ReactElement } from 'react';

  /** Draws an element of the page that takes the app's own styles. */
  export function unstable_createElement(type: string, props: object): ReactElement;
}

declare module 'react-native-web/dist/modules/usePressEvents' {
  import type { RefObject } from 'react';

  /** What its own `Pressable` hears of touches. */
  export default function usePressEvents(host: RefObject<null>, config: object): object;
}
