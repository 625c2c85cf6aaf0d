import type { PressableProps } from 'react-native';
import { View } from 'react-native';

/** A browser knows no touch area larger than what is drawn: this one lies around it, unseen. */
export function Reach({ slop }: { slop: NonNullable<PressableProps['hitSlop']> }) {
  const {
    top = 0,
    right = 0,
    bottom = 0,
    left = 0,
  } = typeof slop === 'number' ? { top: slop, right: slop, bottom: slop, left: slop } : slop;
  const around = { top: -top, right: -right, bottom: -bottom, left: -left };
  return <View aria-hidden style={[{ position: 'absolute' }, around]} />;
}
