import type { Ref } from 'react';
import type { StyleProp, TextInput, TextStyle } from 'react-native';

/** On phones fields are as high as their text by themselves. */
export function useGrowing(
  ref: Ref<TextInput> | undefined,
  _style: StyleProp<TextStyle>,
): Ref<TextInput> | undefined {
  return ref;
}
