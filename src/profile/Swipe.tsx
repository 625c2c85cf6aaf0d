import type { TouchEvent } from 'react';
import { useRef } from 'react';
import type { SwipeProps } from './Swipe.types';

/** How far a finger goes sideways, and how little up or down. */
const far = 60;
const straight = 40;

/** Turns to the next or the last page by a swipe, where nothing under the finger moves sideways. */
export function Swipe({ onSwipe, children }: SwipeProps) {
  const start = useRef<{ x: number; y: number } | null>(null);

  function begin({ touches, target, currentTarget }: TouchEvent) {
    const { pageX: x, pageY: y } = touches[0]!;
    const isFree = touches.length === 1 && !movesSideways(target as Element, currentTarget);
    start.current = isFree ? { x, y } : null;
  }

  function end({ changedTouches }: TouchEvent) {
    if (!start.current) return;
    const x = changedTouches[0]!.pageX - start.current.x;
    const y = changedTouches[0]!.pageY - start.current.y;
    start.current = null;
    if (Math.abs(x) > far && Math.abs(y) < straight) onSwipe(x < 0 ? 1 : -1);
  }

  return (
    <div
      onTouchStart={begin}
      onTouchEnd={end}
      onTouchCancel={() => {
        start.current = null;
      }}
      style={{ display: 'flex', flexDirection: 'column', flex: 1, minHeight: 0 }}
    >
      {children}
    </div>
  );
}

function movesSideways(from: Element, until: Element): boolean {
  for (let element: Element | null = from; element && element !== until;) {
    if (element.role === 'slider') return true;
    const isWider = element.scrollWidth > element.clientWidth;
    if (isWider && /auto|scroll/.test(getComputedStyle(element).overflowX)) return true;
    element = element.parentElement;
  }
  return false;
}
