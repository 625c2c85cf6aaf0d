import { useWindowDimensions } from 'react-native';
import { side } from './fleet';

/** So large that the whole board fits between the players and what they show each other. */
export function useSquareSize(): number {
  const { width, height } = useWindowDimensions();
  return Math.floor(Math.min(38, (width - 24) / side, (height - 450) / side));
}
