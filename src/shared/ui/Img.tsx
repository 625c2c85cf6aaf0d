import { useState } from 'react';
import type { StyleProp } from 'react-native';
import { dress } from './dress';

interface ImgProps {
  source: string;
  /** Stands in its place when it doesn't come. */
  missing: string;
  label?: string;
  onSize?: (size: { width: number; height: number }) => void;
  onMissing?: (isGone: boolean) => void;
  style: StyleProp<object>;
}

/** A picture of the page: one element, since a feed holds hundreds. */
export function Img({ source, missing, label, onSize, onMissing, style }: ImgProps) {
  const [broken, setBroken] = useState('');
  const shown = broken === source ? missing : source;
  return (
    <img
      // A new element for a new picture: the former one never shows under another name.
      key={source}
      // By hand: React names the address twice, and the browser looks it up each time.
      ref={(image) => {
        if (image) image.src = shown;
      }}
      alt={label ?? ''}
      decoding="async"
      onLoad={
        onSize &&
        (({ currentTarget: { naturalWidth: width, naturalHeight: height } }) => {
          if (shown === source) onSize({ width, height });
        })
      }
      onError={() => {
        setBroken(source);
        onMissing?.(navigator.onLine);
        // It may only have been the line.
        addEventListener('online', () => setBroken(''), { once: true });
      }}
      {...dress(style)}
    />
  );
}
