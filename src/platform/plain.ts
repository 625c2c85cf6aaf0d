import { useRef } from 'react';
import usePressEvents from 'react-native-web/dist/modules/usePressEvents';
import type { UsePresses } from './plain.types';

// eslint-disable-next-line no-restricted-imports
export { Text as PlainText, View as PlainView } from 'react-native';

/** For pages that show what phones show. */
export const usePresses: UsePresses = (press) => {
  const host = useRef(null);
  const { onPressIn, onPressOut, ...rest } = press ?? {};
  const handlers = usePressEvents(host, {
    ...rest,
    disabled: !press,
    onPressStart: onPressIn,
    onPressEnd: onPressOut,
  });
  return press && { ...handlers, tabIndex: 0 };
};
