import { useEffect, useEffectEvent, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import type { PullAwayProps } from './PullAway.types';
import { enough } from './PullAway.types';

/** Follows the finger down, and is gone. What lies in it leaves that way free by `touchAction`. */
export function PullAway({ onAway, children }: PullAwayProps) {
  const area = useRef<View>(null);
  const leave = useEffectEvent(onAway);

  useEffect(() => {
    const element = area.current as unknown as HTMLElement;
    let start: { x: number; y: number } | null = null;
    let pulled = 0;
    let leaving: ReturnType<typeof setTimeout> | undefined;

    const place = (y: number, settles = false) => {
      pulled = y;
      element.style.transition = settles ? 'transform 180ms ease-out' : 'none';
      element.style.transform = y > 0 ? `translateY(${y}px)` : '';
    };
    const down = ({ clientX: x, clientY: y, isPrimary }: PointerEvent) => {
      if (isPrimary && !leaving) start = { x, y };
    };
    const move = ({ clientX, clientY }: PointerEvent) => {
      if (!start) return;
      const [x, y] = [clientX - start.x, clientY - start.y];
      if (pulled > 0 || (y > 12 && y > 2 * Math.abs(x))) place(Math.max(1, y - 12));
    };
    const up = () => {
      start = null;
      if (pulled > enough) {
        place(element.clientHeight, true);
        leaving = setTimeout(leave, 150);
      } else if (pulled > 0) {
        place(0, true);
        // A mouse would press what it was let go over.
        element.addEventListener('click', swallow, { capture: true, once: true });
        setTimeout(() => element.removeEventListener('click', swallow, true), 50);
      }
    };
    const cancel = () => {
      start = null;
      if (pulled > 0) place(0, true);
    };
    element.addEventListener('pointerdown', down);
    element.addEventListener('pointermove', move);
    element.addEventListener('pointerup', up);
    element.addEventListener('pointercancel', cancel);
    return () => {
      clearTimeout(leaving);
      element.removeEventListener('pointerdown', down);
      element.removeEventListener('pointermove', move);
      element.removeEventListener('pointerup', up);
      element.removeEventListener('pointercancel', cancel);
    };
  }, []);

  return (
    <View ref={area} role="dialog" aria-modal aria-label="Stories" style={styles.area}>
      {children}
    </View>
  );
}

function swallow(event: Event) {
  event.stopPropagation();
}

const styles = StyleSheet.create({
  area: { flex: 1, backgroundColor: 'black', overflow: 'hidden' },
});
