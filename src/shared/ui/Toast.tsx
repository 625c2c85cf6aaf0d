import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { announce } from '../../platform/announce';
import { Announced } from './Announced';
import { headerHeight } from './headerHeight';
import { Motion } from './Motion';
import { sharedValue } from '../basics/sharedValue';
import { Main } from '../words/common';
import { textsNow } from '../words/texts';
import { Text } from './Text';

export type ToastLength = 'short' | 'long';

interface Toast {
  key: number;
  text: string;
  length: ToastLength;
}

const toasts = sharedValue<readonly Toast[]>([]);
const stays = { short: 2500, long: 4500 };
const atMost = 3;
let lastKey = 0;

/**
 * Says something in passing, above whatever is open. Said again, it only stays longer, and is heard anew.
 * The service may refuse without a word: then the app has its own.
 */
export function showToast(said: string, length: ToastLength = 'short'): void {
  const text = said || textsNow(Main).errorOccured;
  const same = toasts.get().find((toast) => toast.text === text);
  // `Announced` hears only what didn't stand there before.
  if (same) announce(text, false);
  const key = same?.key ?? (lastKey += 1);
  const others = toasts.get().filter((toast) => toast !== same);
  toasts.set([...others, { key, text, length }].slice(-atMost));
}

/** Before something newer is told in another place: `DoneBar` tells what staff have just decided. */
export const hideToasts = () => toasts.set([]);

/** Where the toasts appear, below the title of whatever screen is open; it stands once, at the root. */
export function Toasts() {
  const { top } = useSafeAreaInsets();
  return (
    <Announced role="status" style={[styles.place, { top: top + headerHeight + 8 }]}>
      {toasts.useValue().map((toast) => (
        <Passing key={toast.key} toast={toast} />
      ))}
    </Announced>
  );
}

/** Its time begins once it can be seen: a slow phone takes a moment to draw it. */
function Passing({ toast }: { toast: Toast }) {
  useEffect(() => {
    const leave = () => toasts.set(toasts.get().filter((other) => other !== toast));
    const end = setTimeout(leave, stays[toast.length]);
    return () => clearTimeout(end);
  }, [toast]);
  return (
    <Motion motion="drop" style={styles.toast}>
      <Text weight="medium" color="white">
        {toast.text}
      </Text>
    </Motion>
  );
}

const styles = StyleSheet.create({
  place: {
    position: 'absolute',
    left: 16,
    right: 16,
    alignItems: 'center',
    gap: 8,
    pointerEvents: 'none',
  },
  toast: {
    maxWidth: 420,
    paddingHorizontal: 18,
    paddingVertical: 12,
    borderRadius: 20,
    backgroundColor: 'rgb(52,4,74)',
    boxShadow: '0px 8px 24px rgba(40,0,60,.3), inset 0px 0px 0px 1px rgba(255,255,255,.08)',
  },
});
