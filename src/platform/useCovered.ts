import type { RefObject } from 'react';
import { useLayoutEffect, useRef } from 'react';
import type { View } from 'react-native';

/**
 * For an area that something lies over: until that has gone, the keyboard and those who listen stay
 * there, and then they are back where they were.
 */
export function useCovered(covered: boolean): RefObject<View | null> {
  const area = useRef<View>(null);
  const left = useRef<HTMLElement>(null);
  useLayoutEffect(() => {
    const layer = area.current as unknown as HTMLElement;
    const focused = document.activeElement as HTMLElement;
    if (covered) left.current = layer.contains(focused) ? focused : null;
    layer.inert = covered;
    // A text field would bring the keyboard along.
    if (!covered && !left.current?.matches('input, textarea')) {
      left.current?.focus({ preventScroll: true });
    }
  }, [covered]);
  return area;
}
