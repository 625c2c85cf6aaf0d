import { useState, useSyncExternalStore } from 'react';
import type { Media } from '../../platform/media.types';
import type { Clip } from '../../platform/recording';
import { currentStay } from '../net/session';
import type { SoundInfo } from '../state/records';
import type { Gif } from './gifs';

/** What a member puts into a message, all of it or any part. */
export interface Written {
  text: string;
  photo: Media | null;
  voice: Clip | null;
  gif: Gif | null;
  sound: SoundInfo | null;
}

interface Unsent extends Written {
  /** It is on its way: there is nothing to write on. */
  leaving: boolean;
}

export const nothing: Written = { text: '', photo: null, voice: null, gif: null, sound: null };
const empty: Unsent = { ...nothing, leaving: false };

export interface WritingPlace {
  written: Unsent;
  change: (fields: Partial<Unsent>) => void;
  /** It has arrived. */
  clear: () => void;
}

const places = new Map<string, Unsent>();
const watchers = new Set<() => void>();

/** What is written in a place and not sent yet; it outlives the screen that shows it. */
export function useWritten(place: string): WritingPlace {
  const [key] = useState(() => `${currentStay()} ${place}`);
  const read = () => places.get(key) ?? empty;
  return {
    written: useSyncExternalStore(watch, read, read),
    change(fields: Partial<Unsent>) {
      places.set(key, { ...read(), ...fields });
      watchers.forEach((tell) => tell());
    },
    clear() {
      places.delete(key);
      watchers.forEach((tell) => tell());
    },
  };
}

function watch(tell: () => void): () => void {
  watchers.add(tell);
  return () => watchers.delete(tell);
}
