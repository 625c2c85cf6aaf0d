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
    led.current = false;
    const shown = Math.round(element.scrollLeft / element.clientWidth);
    if (shown === settled.current) return;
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
    element.addEventListener('scroll', scroll, { passive: true });
    return () => {
      clearTimeout(rest);
      element.removeEventListener('scroll', scroll);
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
