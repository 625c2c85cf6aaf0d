import type { Ref } from 'react';
import { useImperativeHandle, useLayoutEffect, useRef } from 'react';
import type { StyleProp, TextInput, TextStyle } from 'react-native';
import { StyleSheet } from 'react-native';

/**
 * For a field whose style asks for `fieldSizing`: where the browser doesn't know it, as on iPhones of
 * 2025, the field is made as high as its text by hand. It takes the result as its `ref`.
 */
export const useGrowing: typeof useHeight = CSS.supports('field-sizing', 'content')
  ? (ref) => ref
  : useHeight;

function useHeight(
  ref: Ref<TextInput> | undefined,
  style: StyleProp<TextStyle>,
): Ref<TextInput> | undefined {
  const field = useRef<TextInput>(null);
  const grows = 'fieldSizing' in (StyleSheet.flatten(style) ?? {});
  useImperativeHandle(ref, () => field.current!, []);
  // What is typed draws it anew, and so does a text that comes from elsewhere.
  useLayoutEffect(() => {
    if (grows) fit(field.current as unknown as HTMLElement);
  });
  // It has come into sight, or the phone was turned.
  useLayoutEffect(() => {
    if (!grows) return;
    const element = field.current as unknown as HTMLElement;
    const sizes = new ResizeObserver(() => fit(element));
    sizes.observe(element);
    return () => sizes.disconnect();
  }, [grows]);
  return field;
}

function fit(field: HTMLElement): void {
  const { style, offsetHeight } = field.parentElement!;
  const { minHeight } = style;
  // Nothing around it moves while it is measured.
  style.minHeight = `${offsetHeight}px`;
  field.style.height = '0';
  field.style.height = `${field.scrollHeight}px`;
  style.minHeight = minHeight;
}
