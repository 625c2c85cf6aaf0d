import type { ReactElement } from 'react';
import { useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { useSteps } from '../../shared/basics/useSteps';
import { Moving } from '../../shared/ui/Moving';

interface OneByOneProps {
  children: ReactElement[];
  /** Of each of them. */
  style?: StyleProp<ViewStyle>;
}

/** Drop into their places one after the other, once. */
export function OneByOne({ children, style }: OneByOneProps) {
  const [moments] = useState(() => children.map((_, place) => 60 + place * 110));
  const shown = useSteps(moments);
  return children.map((child, place) => {
    // Who joins them later is there at once.
    const isHere = place < shown || shown === moments.length;
    return (
      <Moving
        key={child.key}
        over={250}
        pace="springy"
        style={[style, { opacity: isHere ? 1 : 0, transform: [{ translateY: isHere ? 0 : -15 }] }]}
      >
        {child}
      </Moving>
    );
  });
}
