import { useEffect, useEffectEvent, useState } from 'react';
import { forgetFiles, keepFiles, keptFiles } from '../../platform/keptFiles';
import type { Media } from '../../platform/media.types';
import type { Clip } from '../../platform/recording';
import { removeTexts, writeTexts } from '../../platform/storage';
import { readJSON } from '../../platform/storedJSON';
import { sharedValues } from '../basics/sharedValue';
import { keepOwnForReload, ownKeptForReload } from '../net/reload';
import { currentStay } from '../net/session';
import { id, list, numberOrNull, orNull, record, text } from '../net/shapes';
import { KeptClip, KeptGif, KeptMedia, reopened } from '../state/drafts';
import { SoundInfo } from '../state/records';
import type { Gif } from './gifs';
import type { Sending } from '../ask/sending';

/** What a member puts into a message, all of it or any part. */
export interface NewMessage {
  text: string;
  photo: Media | null;
  voice: Clip | null;
  gif: Gif | null;
  sound: SoundInfo | null;
}

interface Unsent extends NewMessage {
  /** What `afterFailure` said when it couldn't be sent. */
  sentAfter: number | null;
  /** It is on its way: there is nothing to write on. */
  sending: Sending | null;
}

export const nothing: NewMessage = { text: '', photo: null, voice: null, gif: null, sound: null };
const empty: Unsent = { ...nothing, sentAfter: null, sending: null };

export interface UnsentMessage {
  message: Unsent;
  change: (fields: Partial<Unsent>) => void;
  /** It has arrived. */
  clear: () => void;
}

const messages = sharedValues<Unsent>();
const texts = new Map<string, string>();

/**
 * The message that is written in a place and not sent yet. It outlives the screen that shows it, and
 * the device keeps it until the next visit.
 */
export function useUnsentMessage(place: string): UnsentMessage {
  const key = useKey(place);
  const message = messages.useValue(key);
  const restore = useEffectEvent(async () => {
    const kept = message ? null : await keptMessage(place);
    if (kept && !messages.get(key)) messages.set(key, kept);
  });
  useEffect(() => void restore(), []);

  function put(next?: Unsent) {
    messages.set(key, next);
    if (key === keyOf(place)) keepMessage(place, next);
  }
  return {
    message: message ?? empty,
    change: (fields) => put({ ...(messages.get(key) ?? empty), ...fields }),
    clear: put,
  };
}

const Kept = record({
  text,
  photo: KeptMedia,
  voice: KeptClip,
  gif: KeptGif,
  sound: orNull(SoundInfo),
  sentAfter: numberOrNull,
});

const ownerOf = (place: string) => `unsent ${place}`;

function keepMessage(place: string, message = empty): void {
  const owner = ownerOf(place);
  const words = JSON.stringify({ ...message, sending: null });
  if (words === JSON.stringify(empty)) {
    void removeTexts(owner);
    void forgetFiles(owner);
    return;
  }
  const { photo, voice } = message;
  void writeTexts({ [owner]: words });
  const files = { ...(photo && { photo: photo.uri }), ...(voice && { voice: voice.uri }) };
  // A letter that is typed is painted first.
  setTimeout(() => void keepFiles(owner, files));
}

/** What was left there at an earlier visit. */
async function keptMessage(place: string): Promise<Unsent | null> {
  const kept = Kept(await readJSON(ownerOf(place)));
  if (!kept) return null;
  const { photo, voice } = await keptFiles(ownerOf(place));
  return {
    ...kept,
    photo: reopened(kept.photo, photo),
    voice: reopened(kept.voice, voice),
    sending: null,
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

function useKey(place: string): string {
  const [key] = useState(() => keyOf(place));
  return key;
}

/** Whoever signs in next finds nothing of it. */
const keyOf = (place: string) => `${currentStay()} ${place}`;

const Texts = list(record({ place: id, text }));

// When the page is loaded anew, these outlive it.
ownKeptForReload('texts', Texts)?.forEach(({ place, text }) => texts.set(keyOf(place), text));
keepOwnForReload('texts', () =>
  [...texts]
    .filter(([key]) => key.startsWith(keyOf('')))
    .map(([key, text]) => ({ place: key.slice(keyOf('').length), text })),
);
