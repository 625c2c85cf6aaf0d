import { AccessibilityInfo, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { headerHeight } from './headerHeight';
import { Motion } from './Motion';
import { sharedValue } from '../basics/sharedValue';
import { Text } from './Text';

export type ToastLength = 'short' | 'long';

interface Toast {
  key: number;
  text: string;
  end: ReturnType<typeof setTimeout>;
}

const toasts = sharedValue<readonly Toast[]>([]);
const stays = { short: 2500, long: 4500 };
const atMost = 3;
let lastKey = 0;

/** Says something in passing, above whatever is open. Said again, it only stays longer. */
export function showToast(text: string, length: ToastLength = 'short'): void {
  AccessibilityInfo.announceForAccessibility(text);
  const same = toasts.get().find((toast) => toast.text === text);
  if (same) clearTimeout(same.end);
  const key = same?.key ?? (lastKey += 1);
  const end = setTimeout(
    () => toasts.set(toasts.get().filter((toast) => toast.key !== key)),
    stays[length],
  );
  const others = toasts.get().filter((toast) => toast !== same);
  toasts.set([...others, { key, text, end }].slice(-atMost));
}

/** Where the toasts appear, below the title of whatever screen is open; it stands once, at the root. */
export function Toasts() {
  const { top } = useSafeAreaInsets();
  return (
    <View role="status" style={[styles.place, { top: top + headerHeight + 8 }]}>
      {toasts.useValue().map(({ key, text }) => (
        <Motion key={key} motion="drop" style={styles.toast}>
          <Text weight="medium" style={styles.text}>
            {text}
          </Text>
        </Motion>
      ))}
    </View>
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
  text: { color: 'white' },
});
