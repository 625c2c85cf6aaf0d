import { useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react';
import { View } from 'react-native';
import { blobFile } from './blobFile';
import type { CameraProps } from './Camera.types';
import type { Media } from './media.types';

/** What the camera sees, for as long as it is drawn. */
export function Camera({ side, flash, zoom = 0, onReady, onFailed, style, ref }: CameraProps) {
  const view = useRef<HTMLVideoElement>(null);
  const fail = useEffectEvent(() => onFailed?.());
  const nearer = 1 + 3 * zoom;
  // Members know themselves from the mirror; the photo shows them as others do.
  const scale = side === 'front' ? `${-nearer} ${nearer}` : nearer;
  useImperativeHandle(ref, () => ({
    async takePhoto() {
      if (!view.current) return null;
      if (!flash) return shoot(view.current, nearer);
      const light = lightOf(view.current);
      await light?.turn(true);
      const photo = await shoot(view.current, nearer);
      await light?.turn(false);
      return photo;
    },
  }));

  useEffect(() => {
    let stream: MediaStream | undefined;
    let drawn = true;
    async function open() {
      const facingMode = side === 'front' ? 'user' : 'environment';
      stream = await navigator.mediaDevices.getUserMedia({
        video: { facingMode, width: { ideal: 1920 }, height: { ideal: 1080 } },
      });
      if (drawn && view.current) view.current.srcObject = stream;
      else close();
    }
    const close = () => stream?.getTracks().forEach((track) => track.stop());
    open().catch(fail);
    return () => {
      drawn = false;
      close();
    };
  }, [side]);

  return (
    <View style={[{ overflow: 'hidden' }, style]}>
      <video
        ref={view}
        autoPlay
        muted
        playsInline
        onLoadedData={({ currentTarget }) => onReady?.(!!lightOf(currentTarget))}
        style={{ ...filled, scale }}
      />
    </View>
  );
}

const filled = { width: '100%', height: '100%', objectFit: 'cover' } as const;

/** Browsers on some phones can turn it on; it takes a moment to be bright. */
function lightOf({ srcObject }: HTMLVideoElement) {
  const [track] = srcObject instanceof MediaStream ? srcObject.getVideoTracks() : [];
  if (!track || !('torch' in (track.getCapabilities?.() ?? {}))) return null;
  return {
    async turn(torch: boolean) {
      await track.applyConstraints({ advanced: [{ torch } as object] }).catch(() => {});
      await new Promise((resolve) => setTimeout(resolve, torch ? 300 : 0));
    },
  };
}

async function shoot(view: HTMLVideoElement, nearer: number): Promise<Media | null> {
  const width = Math.round(view.videoWidth / nearer);
  const height = Math.round(view.videoHeight / nearer);
  if (!width) return null;
  const canvas = Object.assign(document.createElement('canvas'), { width, height });
  const left = (width - view.videoWidth) / 2;
  const top = (height - view.videoHeight) / 2;
  canvas.getContext('2d')?.drawImage(view, left, top);
  const content = await new Promise<Blob | null>((tell) => canvas.toBlob(tell, 'image/jpeg', 0.9));
  return content && { ...blobFile(content, 'photo.jpg'), width, height };
}
