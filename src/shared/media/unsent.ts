import { useState } from 'react';
import type { Media } from '../../platform/media.types';
import type { Clip } from '../../platform/recording';
import { sharedValues } from '../basics/sharedValue';
import { keepOwnForReload, ownKeptForReload } from '../net/reload';
import { currentStay } from '../net/session';
import { id, list, record, text } from '../net/shapes';
import type { SoundInfo } from '../state/records';
import type { Gif } from './gifs';

/** What a member puts into a message, all of it or any part. */
export interface NewMessage {
  text: string;
  photo: Media | null;
  voice: Clip | null;
  gif: Gif | null;
  sound: SoundInfo | null;
}

interface Unsent extends NewMessage {
  /** It is on its way: there is nothing to write on. */
  leaving: boolean;
}

export const nothing: NewMessage = { text: '', photo: null, voice: null, gif: null, sound: null };
const empty: Unsent = { ...nothing, leaving: false };

export interface UnsentMessage {
  message: Unsent;
  change: (fields: Partial<Unsent>) => void;
  /** It has arrived. */
  clear: () => void;
}

const messages = sharedValues<Unsent>();
const texts = new Map<string, string>();

/** The message that is written in a place and not sent yet; it outlives the screen that shows it. */
export function useUnsentMessage(place: string): UnsentMessage {
  const key = useKey(place);
  return {
    message: messages.useValue(key) ?? empty,
    change: (fields) => messages.set(key, { ...(messages.get(key) ?? empty), ...fields }),
    clear: () => messages.set(key, undefined),
  };
}

/**
 * What a member was writing when its sheet closed is still there when it opens again, until it has
 * been sent and is to be forgotten. `start` is a text to change.
 */
export function useUnsentText(
  place: string,
  start = '',
): [text: string, write: (text: string) => void, forget: () => void] {
  const key = useKey(place);
  const [text, setText] = useState(() => texts.get(key) ?? start);
  const forget = () => void texts.delete(key);
  return [
    text,
    (next) => {
      setText(next);
      if (next === start) forget();
      else texts.set(key, next);
    },
    forget,
  ];
}

/** Whoever signs in next finds nothing of it. */
function useKey(place: string): string {
  const [key] = useState(() => ownKeys() + place);
  return key;
}

const ownKeys = () => `${currentStay()} `;

const Kept = list(record({ place: id, text }));

/** When the page is loaded anew, texts outlive it; pictures and recordings don't. */
function outliveReload(
  name: string,
  all: () => [key: string, text: string][],
  put: (key: string, text: string) => void,
): void {
  ownKeptForReload(name, Kept)?.forEach(({ place, text }) => put(ownKeys() + place, text));
  keepOwnForReload(name, () =>
    all()
      .filter(([key, text]) => text && key.startsWith(ownKeys()))
      .map(([key, text]) => ({ place: key.slice(ownKeys().length), text })),
  );
}

outliveReload(
  'messages',
  () => messages.entries().map(([key, { text }]) => [key, text]),
  (key, text) => messages.set(key, { ...empty, text }),
);
outliveReload(
  'texts',
  () => [...texts],
  (key, text) => texts.set(key, text),
);
