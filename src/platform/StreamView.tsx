import { useEffect, useRef } from 'react';
import { View } from 'react-native';
import { keepAwake } from './keepAwake';
import type { StreamViewProps } from './StreamView.types';

/**
 * The pictures of a stream, cut to fill their place; its voice is heard without them. As long as they
 * are shown the screen stays lit.
 */
export function StreamView({ stream, mirrored = false, style }: StreamViewProps) {
  const view = useRef<HTMLVideoElement>(null);
  useEffect(() => {
    view.current!.srcObject = stream as MediaStream;
  }, [stream]);
  useEffect(() => keepAwake(), []);
  return (
    <View style={[{ overflow: 'hidden' }, style]}>
      <video ref={view} autoPlay muted playsInline style={mirrored ? turned : filled} />
    </View>
  );
}

const filled = { width: '100%', height: '100%', objectFit: 'cover' } as const;
const turned = { ...filled, transform: 'scaleX(-1)' };
