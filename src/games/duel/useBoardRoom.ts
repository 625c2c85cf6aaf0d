import { useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

/**
 * How wide and high a board may be, between the players with the line below them and what they show
 * each other; `less` is the height of whatever else the game puts there.
 */
export function useBoardRoom(less = 0): { width: number; height: number } {
  const { width, height } = useWindowDimensions();
  const { top, bottom } = useSafeAreaInsets();
  const players = height < 740 ? 104 : 148;
  const bars = 50 + 40 + 64 + top + Math.max(bottom, 16);
  return { width: Math.min(width, 480) - 24, height: height - bars - players - less - 24 };
}
