import type { ReactNode, RefObject } from 'react';
import { useEffect, useRef, useState } from 'react';
import type { ViewProps } from 'react-native';
import { View } from 'react-native';

/** What stands in it stays above the keyboard. */
export function KeyboardSpace({ style, ...rest }: ViewProps) {
  const place = useRef<View>(null);
  const height = useKeyboardHeight(place);
  return <View ref={place} {...rest} style={[style, height > 0 && { paddingBottom: height }]} />;
}

/** Once, around the app. The browser needs none. */
export function KeyboardProvider({ children }: { children: ReactNode }) {
  return children;
}

/** For pages that have to choose what stays above it. */
export const useKeyboardShown = () => useKeyboardHeight() > 0;

/** How much of the page it covers, or of a place on it. */
function useKeyboardHeight(place?: RefObject<View | null>): number {
  const [height, setHeight] = useState(0);
  useEffect(() => {
    const { visualViewport: seen } = window;
    if (!seen) return;
    const measure = () => {
      // Zoomed in, a part of the page is hidden too, and no keyboard is there.
      const hidden = seen.scale > 1 ? 0 : window.innerHeight - seen.height - seen.offsetTop;
      const element = place?.current as HTMLElement | null | undefined;
      // What stands below the place, as a foot, is covered first.
      const below = element ? window.innerHeight - element.getBoundingClientRect().bottom : 0;
      setHeight(Math.max(0, Math.round(hidden - Math.max(0, below))));
    };
    measure();
    seen.addEventListener('resize', measure);
    seen.addEventListener('scroll', measure);
    return () => {
      seen.removeEventListener('resize', measure);
      seen.removeEventListener('scroll', measure);
    };
  }, [place]);
  return height;
}
