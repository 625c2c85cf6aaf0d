import { useEffect, useEffectEvent, useRef } from 'react';
import type { ViewStyle } from 'react-native';
import { StyleSheet, View } from 'react-native';
import type { PagerProps } from './Pager.types';
import { useSeenPages } from './useSeenPages';

/** Pages side by side: the finger moves them, or the tabs above. */
export function Pager({ page, onChange, children, swipe = true, style }: PagerProps) {
  const row = useRef<View>(null);
  const settled = useRef(page);
  /** On its way to a tab: the pages it passes needn't be drawn. */
  const led = useRef(false);
  const { pages, see } = useSeenPages(children, page);

  useEffect(() => {
    const element = row.current as unknown as HTMLElement;
    if (settled.current === page) return;
    settled.current = page;
    led.current = true;
    element.scrollTo({ left: page * element.clientWidth, behavior: 'smooth' });
  }, [page]);

  const stop = useEffectEvent((element: HTMLElement) => {
    const place = element.scrollLeft / element.clientWidth;
    const shown = Math.round(place);
    // A slow phone may pause between two pages: neither of them has been chosen then.
    if (Math.abs(place - shown) > 0.01) return;
    if (shown === settled.current) led.current = false;
    if (shown === settled.current || led.current) return;
    settled.current = shown;
    onChange(shown);
  });
  const show = useEffectEvent((element: HTMLElement) => {
    if (led.current) return;
    const place = element.scrollLeft / element.clientWidth;
    see(Math.floor(place));
    see(Math.ceil(place));
  });
  useEffect(() => {
    const element = row.current as unknown as HTMLElement;
    element.scrollLeft = settled.current * element.clientWidth;
    let rest: ReturnType<typeof setTimeout>;
    const scroll = () => {
      show(element);
      clearTimeout(rest);
      rest = setTimeout(() => stop(element), 80);
    };
    /** Whoever moves it by hand goes where they like. */
    const letGo = () => {
      led.current = false;
    };
    const listening = new AbortController();
    const { signal } = listening;
    element.addEventListener('scroll', scroll, { passive: true, signal });
    element.addEventListener('touchstart', letGo, { passive: true, signal });
    element.addEventListener('wheel', letGo, { passive: true, signal });
    return () => {
      clearTimeout(rest);
      listening.abort();
    };
  }, []);

  return (
    <View ref={row} style={[styles.row, !swipe && styles.still, style]}>
      {pages.map((content, place) => (
        <View key={place} role="tabpanel" aria-hidden={place !== page} style={styles.page}>
          {content}
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flex: 1,
    flexDirection: 'row',
    overflowX: 'auto',
    overflowY: 'hidden',
    overscrollBehaviorX: 'contain',
    scrollSnapType: 'x mandatory',
    scrollbarWidth: 'none',
  } as ViewStyle,
  still: { overflowX: 'hidden' } as ViewStyle,
  page: {
    width: '100%',
    height: '100%',
    flexShrink: 0,
    scrollSnapAlign: 'start',
    scrollSnapStop: 'always',
  } as ViewStyle,
});
