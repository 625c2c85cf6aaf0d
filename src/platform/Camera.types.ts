import type { Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import type { Media } from './media.types';

export interface CameraProps {
  side: 'front' | 'back';
  /** Lights up for the photo, where there is a light. */
  flash?: boolean;
  /** From 0, all there is to see, to 1, as near as it gets. */
  zoom?: number;
  /** It sees something: photos can be taken, at the back by a light of its own where it has one. */
  onReady?: (hasLight: boolean) => void;
  /** There is no such camera, or the member doesn't let the app use it. */
  onFailed?: () => void;
  style?: StyleProp<ViewStyle>;
  ref?: Ref<CameraHandle>;
}

export interface CameraHandle {
  takePhoto(): Promise<Media | null>;
}
