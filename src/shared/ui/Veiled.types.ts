import type { ImageStyle, StyleProp } from 'react-native';

export interface VeiledProps {
  source: string;
  /** How far its colours run into each other. */
  blur: number;
  style?: StyleProp<ImageStyle>;
}
