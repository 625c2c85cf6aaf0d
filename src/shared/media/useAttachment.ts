import { useEffect, useRef, useState } from 'react';
import type { Media, PickOptions } from '../../platform/media.types';
import { compressVideo } from '../../platform/media';
import { Main } from '../words/common';
import { showToast } from '../ui/Toast';
import { textsNow } from '../words/texts';
import { chooseMedia, photograph } from './chooseMedia';
import { isVideo } from './sentFiles';

export interface Attachment {
  media: Media | null;
  /** From 0 to 1 while a video is made smaller: it can't be sent before. */
  preparing: number | null;
  /** From the library; it takes the place of what was there. */
  choose: () => void;
  /** With the camera. */
  photograph: () => void;
  remove: () => void;
}

type Place = readonly [media: Media | null, put: (media: Media | null) => void];

/** The photo or video that goes with what a member writes, and lies with the rest of it. */
export function useAttachment([media, putMedia]: Place, options?: PickOptions): Attachment {
  const [preparing, setPreparing] = useState<{ of: Media; done: number } | null>(null);
  const current = useRef(media);
  // A draft may bring another one, or none.
  useEffect(() => {
    current.current = media;
  }, [media]);

  function put(next: Media | null) {
    current.current = next;
    putMedia(next);
  }

  async function attach(choosing: Promise<Media | null>) {
    const chosen = await choosing;
    if (!chosen) return;
    put(chosen);
    if (!isVideo(chosen)) return;
    const tell = (done: number) => {
      if (current.current === chosen)
        setPreparing({ of: chosen, done: Math.round(done * 100) / 100 });
    };
    tell(0);
    const smaller = await compressVideo(chosen, tell);
    // Another one may have taken its place meanwhile.
    if (current.current !== chosen) return;
    if (!smaller) showToast(textsNow(Main).unableToSend);
    put(smaller ? { ...chosen, uri: smaller.uri } : chosen);
    setPreparing(null);
  }

  return {
    media,
    preparing: preparing && preparing.of === media ? preparing.done : null,
    choose: () => void attach(chooseMedia(options)),
    photograph: () => void attach(photograph()),
    remove: () => put(null),
  };
}
