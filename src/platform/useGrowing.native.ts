import type { Ref } from 'react';
import type { TextInput } from 'react-native';

/** On phones fields are as high as their text by themselves. */
export function useGrowing(ref: Ref<TextInput> | undefined): Ref<TextInput> | undefined {
  return ref;
}
