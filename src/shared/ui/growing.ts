import type { TextStyle } from 'react-native';

/** For a field that is as high as its text. Phones go by `flex`, browsers by the others. */
export const growing = {
  flex: 0,
  flexShrink: 0,
  flexBasis: 'auto',
  fieldSizing: 'content',
} as TextStyle;
