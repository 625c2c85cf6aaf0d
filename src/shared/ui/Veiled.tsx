import { useEffect, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { dress } from './dress';
import type { VeiledProps } from './Veiled.types';

/** So few points tell nobody apart, and are all that whoever saves the picture or takes its blur away has. */
const points = 4;

/** Somebody who isn't to be recognised. */
export function Veiled({ source, blur, style }: VeiledProps) {
  const place = useRef<HTMLCanvasElement>(null);
  useEffect(() => {
    const picture = new Image();
    picture.onload = () => {
      const { naturalWidth, naturalHeight } = picture;
      const side = Math.min(naturalWidth, naturalHeight);
      const [left, top] = [(naturalWidth - side) / 2, (naturalHeight - side) / 2];
      const canvas = place.current?.getContext('2d');
      canvas?.drawImage(picture, left, top, side, side, 0, 0, points, points);
    };
    picture.src = source;
    return () => {
      picture.onload = null;
    };
  }, [source]);
  return (
    <canvas
      ref={place}
      width={points}
      height={points}
      {...dress(styles.whole, { filter: `blur(${blur}px)` }, style)}
    />
  );
}

const styles = StyleSheet.create({
  whole: { width: '100%', height: '100%', objectFit: 'cover' },
});
