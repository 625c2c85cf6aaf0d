import { useEffect } from 'react';
import type { MediaStream } from 'react-native-webrtc';
import { RTCView } from 'react-native-webrtc';
import { keepAwake } from './keepAwake';
import type { StreamViewProps } from './StreamView.types';

export function StreamView({ stream, mirrored, above, style }: StreamViewProps) {
  useEffect(() => keepAwake(), []);
  return (
    <RTCView
      streamURL={(stream as MediaStream).toURL()}
      mirror={mirrored}
      objectFit="cover"
      zOrder={above ? 1 : 0}
      style={style as object}
    />
  );
}
