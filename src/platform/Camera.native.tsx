import { CameraView } from 'expo-camera';
import { useEffect, useImperativeHandle, useRef } from 'react';
import type { CameraProps } from './Camera.types';
import { takeCamera } from './oneCamera';

export function Camera({
  side,
  flash = false,
  zoom = 0,
  onReady,
  onFailed,
  style,
  ref,
}: CameraProps) {
  const view = useRef<CameraView>(null);
  useEffect(takeCamera, []);
  useImperativeHandle(ref, () => ({
    async takePhoto() {
      const photo = await view.current?.takePictureAsync({ quality: 1 }).catch(() => null);
      if (!photo) return null;
      const { uri, width, height } = photo;
      return { uri, width, height, name: 'photo.jpg', type: 'image/jpeg' };
    },
  }));
  return (
    <CameraView
      ref={view}
      facing={side}
      flash={flash ? 'on' : 'off'}
      // The last half of what an iPhone offers only enlarges single dots.
      zoom={process.env.EXPO_OS === 'ios' ? zoom / 2 : zoom}
      // An iPhone says so once, whatever side it is turned to later.
      onCameraReady={() => onReady?.(true)}
      onMountError={onFailed}
      style={style}
    />
  );
}
