import type { StyleProp, ViewStyle } from 'react-native';
import type { Stream } from './peer.types';

export interface StreamViewProps {
  stream: Stream;
  /** As one sees oneself. */
  mirrored?: boolean;
  /** It lies over another one. */
  above?: boolean;
  style?: StyleProp<ViewStyle>;
}
