import { useEffect, useEffectEvent, useRef } from 'react';
import { safeSong } from '../shared/net/medias';
import { record, text } from '../shared/net/shapes';
import type { Story } from '../shared/state/stories';
import { watchUnplugged } from '../platform/ongoingTalk';
import { openSound } from '../platform/sound';
import type { Sound } from '../platform/sound.types';

/**
 * The song of the story shown. It begins anew with each story, and rests while not `playing`. Who has
 * chosen it wants to know when it can't be heard: `onLost`.
 */
export function useSong(
  story: Pick<Story, 'id' | 'music'> | undefined,
  playing: boolean,
  onLost?: () => void,
): void {
  const sound = useRef<Sound | null>(null);
  const { id: song, preview_url: extract = '' } = story?.music ?? {};
  const start = useEffectEvent((found: string | undefined) => {
    // Who has just chosen it has heard this extract, whether the catalogue answers or not: browsers may not ask it.
    const address = found || (onLost && extract);
    if (!address) return onLost?.();
    const opened = openSound(address, {
      loop: true,
      onEnd(whole) {
        if (whole) return;
        opened.release();
        onLost?.();
      },
    });
    sound.current = opened;
    if (playing) opened.play();
  });

  const idStory = story?.id;
  useEffect(() => {
    if (!song) return;
    let isWanted = true;
    void findExtract(song, extract).then((address) => {
      if (isWanted) start(address);
    });
    return () => {
      isWanted = false;
      sound.current?.release();
      sound.current = null;
    };
  }, [idStory, song, extract]);

  useEffect(() => watchUnplugged(() => sound.current?.pause()), []);
  useEffect(() => {
    if (playing) sound.current?.play();
    else sound.current?.pause();
  }, [playing]);
}

/** Songs up to this number are the service's own. */
const own = 1000;
const Track = record({ preview: text });

/** The extracts of the public catalogue move: the one that a story was made with may be gone. */
async function findExtract(song: string, extract: string): Promise<string | undefined> {
  if (!(Number(song) > own)) return safeSong(extract);
  try {
    const answer = await fetch(`https://api.deezer.com/track/${encodeURIComponent(song)}`);
    return Track(await answer.json())?.preview;
  } catch {
    return undefined;
  }
}
