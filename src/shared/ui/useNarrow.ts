import { useWindowDimensions } from 'react-native';
import { largestText } from './Text';

/** A small phone, or one whose letters are so large that a line holds no more of them. */
export function useNarrow(below = 360): boolean {
  const { width, fontScale } = useWindowDimensions();
  return width < below * Math.min(fontScale, largestText);
}
