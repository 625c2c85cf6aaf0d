import { useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react';
import type { BareFilmProps } from './BareFilm.types';

/** A video without controls of its own: the screen around it steers it. It fills its place. */
export function BareFilm({
  source,
  paused,
  muted = false,
  loop = false,
  onReady,
  onProgress,
  onEnd,
  onFailed,
  ref,
}: BareFilmProps) {
  const element = useRef<HTMLVideoElement>(null);

  useImperativeHandle(ref, () => ({
    seek(seconds) {
      if (element.current) element.current.currentTime = seconds;
    },
    resume() {
      const isStopped = element.current?.paused === true;
      if (isStopped) void element.current?.play();
      return isStopped;
    },
  }));

  useEffect(() => {
    if (paused) element.current?.pause();
    // A new source, or the screen's end, breaks a start off.
    else element.current?.play().catch(() => {});
  }, [paused, source]);

  // Short ones are loaded before the screen that they belong to stands, and say so to nobody.
  const tellReady = useEffectEvent(() => onReady?.());
  useEffect(() => {
    if (element.current!.readyState >= HTMLMediaElement.HAVE_CURRENT_DATA) tellReady();
  }, []);

  return (
    <video
      ref={element}
      src={source}
      muted={muted}
      loop={loop}
      playsInline
      preload="auto"
      disablePictureInPicture
      onLoadedData={onReady}
      onTimeUpdate={({ currentTarget: { currentTime, duration } }) => {
        if (duration) onProgress?.(currentTime, duration);
      }}
      onEnded={onEnd}
      onError={onFailed}
      style={place}
    />
  );
}

const place = {
  position: 'absolute',
  width: '100%',
  height: '100%',
  objectFit: 'contain',
} as const;
