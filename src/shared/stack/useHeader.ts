import type { ReactNode } from 'react';
import { useLayoutEffect } from 'react';
import { useNavigation } from '../open/navigation';

interface ShownInHeader {
  /** A text, or what stands in its place: a face with its name. */
  title?: ReactNode;
  tint?: string;
  ground?: string;
  /** Buttons opposite the way back. */
  right?: ReactNode;
}

/** What the header says of what the screen shows. All that is always the same stands in `feature.ts`. */
export function useHeader({ title, tint, ground, right }: ShownInHeader): void {
  const navigation = useNavigation();
  useLayoutEffect(() => {
    navigation.setOptions({
      ...(typeof title === 'string' ? { title } : title && { headerTitle: () => title }),
      ...(tint && { headerTintColor: tint }),
      ...(ground && { headerStyle: { backgroundColor: ground } }),
      headerRight: () => right,
    });
  }, [navigation, title, tint, ground, right]);
}
