import type { TextStyle } from 'react-native';

/** Lifts words off the picture below them. */
export function textShadow(x: number, y: number, blur: number, color: string): TextStyle {
  return {
    textShadowOffset: { width: x, height: y },
    textShadowRadius: blur,
    textShadowColor: color,
  };
}
