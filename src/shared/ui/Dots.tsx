import type { ViewStyle } from 'react-native';
import { View } from 'react-native';
import { inRow } from './inRow';
import { Motion } from './Motion';

interface DotsProps {
  size?: number;
  color?: string;
  motion?: 'hop' | 'pulse';
}

/** Three, one after the other: somebody writes, or is still to come. */
export function Dots({ size = 7, color = 'white', motion = 'hop' }: DotsProps) {
  const dot = { width: size, height: size, borderRadius: size / 2, backgroundColor: color };
  return (
    <View aria-hidden style={inRow(size * 0.75)}>
      {['0ms', '250ms', '500ms'].map((animationDelay) => (
        <Motion
          key={animationDelay}
          motion={motion}
          style={{ ...dot, animationDelay } as ViewStyle}
        />
      ))}
    </View>
  );
}
