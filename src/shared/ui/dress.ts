import type { CSSProperties } from 'react';
import { StyleSheet } from 'react-native';

/** On the web, the style sheet also tells which classes a style has become. */
const resolve = StyleSheet as unknown as (style: unknown) => [string, CSSProperties | undefined];

/** Dresses a plain element of the page in the app's styles. */
export function dress(...styles: unknown[]): { className: string; style?: CSSProperties } {
  const [className, style] = resolve(styles);
  return { className, style };
}

/** For pictures: a border lies within their size, as on a phone. */
export const { framed } = StyleSheet.create({
  framed: { boxSizing: 'border-box', borderWidth: 0, borderStyle: 'solid' },
});
