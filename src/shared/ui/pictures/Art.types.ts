import type { ImageStyle, StyleProp } from 'react-native';
import type { ArtName } from './art/files';

export interface ArtProps {
  name: ArtName;
  size: number;
  style?: StyleProp<ImageStyle>;
  label?: string;
}
