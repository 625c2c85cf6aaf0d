import { useWindowDimensions } from 'react-native';
import { largestText } from './Text';

/** A small phone, or one whose letters are so large that a line holds no more of them. */
export function useNarrow(): boolean {
  const { width, fontScale } = useWindowDimensions();
  return width < 360 * Math.min(fontScale, largestText);
}
