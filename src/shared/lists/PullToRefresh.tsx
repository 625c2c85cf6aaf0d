import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Spinner } from '../ui/Spinner';
import { useColors } from '../ui/theme';
import type { PullToRefreshProps } from './PullToRefresh.types';

const enough = 72;

/** The browser has no refresh control: this one follows the finger at the top of the list. */
export function PullToRefresh({ refreshing, onRefresh, room = 0, children }: PullToRefreshProps) {
  const area = useRef<View>(null);
  const [pulled, setPulled] = useState(0);
  const colors = useColors();
  const release = useEffectEvent((distance: number) => {
    setPulled(0);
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
        setPulled(Math.max(0, Math.round(distance)));
      };
      const end = () => release(distance);
      // A row that leaves the page under the finger is alone to hear how it goes on.
      touch = new AbortController();
      const held = { passive: true, signal: touch.signal };
      target!.addEventListener('touchmove', move, held);
      target!.addEventListener('touchend', end, held);
      target!.addEventListener('touchcancel', end, held);
    };
    element.addEventListener('touchstart', start, { passive: true });
    return () => {
      element.removeEventListener('touchstart', start);
      touch.abort();
    };
  }, []);

  const shown = refreshing ? 56 : pulled;
  return (
    <View ref={area} style={styles.fill}>
      {children(undefined)}
      {shown > 0 && (
        <View
          aria-busy={refreshing}
          style={[
            styles.mark,
            { backgroundColor: colors.backgroundColorModal, boxShadow: colors.dialogShadow },
            { opacity: Math.min(1, shown / 40), transform: [{ translateY: room + shown - 44 }] },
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
  mark: {
    position: 'absolute',
    top: 0,
    alignSelf: 'center',
    width: 40,
    height: 40,
    borderRadius: 20,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
});
