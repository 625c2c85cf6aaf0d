import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Spinner } from '../ui/Spinner';
import { useColors } from '../ui/theme';
import { disc } from '../ui/disc';
import type { PullToRefreshProps } from './PullToRefresh.types';

const enough = 72;

/** The browser has no refresh control: this one follows the finger at the top of the list. */
export function PullToRefresh({ refreshing, onRefresh, room = 0, children }: PullToRefreshProps) {
  const area = useRef<View>(null);
  const mark = useRef<View>(null);
  const pulled = useRef(0);
  const [isPulled, setPulled] = useState(false);
  const colors = useColors();
  const isShown = isPulled || refreshing;
  // By style: the list isn't drawn anew while the finger moves.
  const place = useEffectEvent(() => {
    const element = mark.current as unknown as HTMLElement | null;
    const distance = refreshing ? 56 : pulled.current;
    if (!element) return;
    element.style.opacity = String(distance / 40);
    element.style.transform = `translateY(${room + distance - 44}px)`;
  });
  useLayoutEffect(() => place(), [isShown, refreshing]);
  const release = useEffectEvent((distance: number) => {
    setPulled(false);
    if (distance >= enough && !refreshing) onRefresh();
  });

  useEffect(() => {
    const element = area.current as unknown as HTMLElement;
    let touch = new AbortController();
    const start = ({ touches, target }: TouchEvent) => {
      touch.abort();
      if (touches.length > 1) return release(0);
      if (!isAtTop(target as HTMLElement, element)) return;
      const from = touches[0]!.clientY;
      let distance = 0;
      const move = (event: Event) => {
        distance = Math.min(((event as TouchEvent).touches[0]!.clientY - from) / 2, 96);
        pulled.current = distance;
        setPulled(distance > 0);
        place();
      };
      // The browser sends a touch to the element on which it began, also once that has left the page.
      touch = new AbortController();
      const held = { passive: true, signal: touch.signal };
      target!.addEventListener('touchmove', move, held);
      target!.addEventListener('touchend', () => release(distance), held);
      target!.addEventListener('touchcancel', () => release(0), held);
    };
    element.addEventListener('touchstart', start, { passive: true });
    return () => {
      element.removeEventListener('touchstart', start);
      touch.abort();
    };
  }, []);

  return (
    <View ref={area} style={styles.fill}>
      {children(undefined)}
      {isShown && (
        <View
          ref={mark}
          aria-busy={refreshing}
          style={[
            styles.mark,
            { backgroundColor: colors.backgroundColorModal, boxShadow: colors.dialogShadow },
          ]}
        >
          <Spinner size={22} />
        </View>
      )}
    </View>
  );
}

/** True when nothing between the finger and the list has been scrolled. */
function isAtTop(target: HTMLElement, area: HTMLElement): boolean {
  for (let at: HTMLElement | null = target; at && at !== area; at = at.parentElement) {
    if (at.scrollTop > 0) return false;
  }
  return true;
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  mark: { position: 'absolute', top: 0, alignSelf: 'center', ...disc(40), pointerEvents: 'none' },
});
