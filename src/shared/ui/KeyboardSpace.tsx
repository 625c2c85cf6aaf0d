import type { ReactNode } from 'react';
import { useEffect, useState } from 'react';
import type { ViewProps } from 'react-native';
import { View } from 'react-native';

/** What stands in it stays above the keyboard. */
export function KeyboardSpace({ style, ...rest }: ViewProps) {
  const height = useKeyboardHeight();
  return <View {...rest} style={[style, height > 0 && { paddingBottom: height }]} />;
}

/** Once, around the app. The browser needs none. */
export function KeyboardProvider({ children }: { children: ReactNode }) {
  return children;
}

/** For pages that have to choose what stays above it. */
export const useKeyboardShown = () => useKeyboardHeight() > 0;

function useKeyboardHeight(): number {
  const [height, setHeight] = useState(0);
  useEffect(() => {
    const { visualViewport: seen } = window;
    if (!seen) return;
    const measure = () => {
      // Zoomed in, a part of the page is hidden too, and no keyboard is there.
      const hidden = seen.scale > 1 ? 0 : window.innerHeight - seen.height - seen.offsetTop;
      setHeight(Math.max(0, Math.round(hidden)));
    };
    measure();
    seen.addEventListener('resize', measure);
    seen.addEventListener('scroll', measure);
    return () => {
      seen.removeEventListener('resize', measure);
      seen.removeEventListener('scroll', measure);
    };
  }, []);
  return height;
}
