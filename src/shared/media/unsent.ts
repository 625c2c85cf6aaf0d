import { useEffect, useEffectEvent, useState } from 'react';
import { forgetFiles, keepFiles, keptFiles } from '../../platform/keptFiles';
import type { Media } from '../../platform/media.types';
import type { Clip } from '../../platform/recording';
import { readText, removeTexts, watchTexts, writeTexts } from '../../platform/storage';
import { readJSON } from '../../platform/storedJSON';
import { sharedValues } from '../basics/sharedValue';
import { currentStay, duringStay, perStay, session } from '../net/session';
import { numberOrNull, orNull, record, text } from '../net/shapes';
import { KeptClip, KeptGif, KeptMedia, reopened } from '../state/drafts';
import { SoundInfo } from '../state/records';
import type { Typed } from '../state/typed';
import { keepTyped, typed } from '../state/typed';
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
  /** A function makes them of the message as it is by then. */
  change: (fields: Partial<Unsent> | ((now: Unsent) => Partial<Unsent>)) => void;
  /** It has arrived. */
  clear: () => void;
}

/** What may have arrived without an answer is known by its words alone: with other files, or begun anew, it isn't that. */
const isAnother = (next: Unsent, before: Unsent) =>
  (next.text === '' && before.text !== '') ||
  (['photo', 'voice', 'gif', 'sound'] as const).some((part) => next[part] !== before[part]);

const messages = perStay(sharedValues<Unsent>());

/**
 * The message that is written in a place and not sent yet. It outlives the screen that shows it, and
 * the device keeps it until the next visit.
 */
export function useUnsentMessage(place: string): UnsentMessage {
  const [stay] = useState(currentStay);
  const message = messages.useValue(place);
  const restore = useEffectEvent(async () => {
    const kept = message ? null : await duringStay(keptMessage(place));
    if (kept && !messages.get(place)) messages.set(place, kept);
  });
  useEffect(() => void restore(), []);

  function put(next?: Unsent) {
    if (stay !== currentStay()) return;
    messages.set(place, next);
    keepMessage(place, next);
  }
  return {
    message: message ?? empty,
    change(fields) {
      const now = messages.get(place) ?? empty;
      const next = { ...now, ...(typeof fields === 'function' ? fields(now) : fields) };
      put(isAnother(next, now) ? { ...next, sentAfter: null } : next);
    },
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

const wordsOf = (message: Unsent) => JSON.stringify({ ...message, sending: null });

function keepMessage(place: string, message = empty): void {
  const owner = ownerOf(place);
  const words = wordsOf(message);
  if (words === JSON.stringify(empty)) {
    void removeTexts(owner);
    void forgetFiles(owner);
    return;
  }
  const { photo, voice } = message;
  void writeTexts({ [owner]: words });
  const files = { ...(photo && { photo: photo.uri }), ...(voice && { voice: voice.uri }) };
  // A letter that is typed is painted first. It may be sent and gone by then.
  setTimeout(() => void (messages.get(place) === message && keepFiles(owner, files)));
}

/**
 * Another tab has sent what was written there. If this one had taken that up too, it is gone here as well;
 * what it has of its own is kept again, unless the member has just signed out there.
 */
watchTexts((key, now, before) => {
  const place = messages.keys().find((each) => ownerOf(each) === key);
  if (place === undefined || now !== null) return;
  const own = messages.get(place)!;
  if (wordsOf(own) === before && !own.sending) messages.set(place, undefined);
  else void keepAgain(place);
});

async function keepAgain(place: string): Promise<void> {
  await duringStay(new Promise((resolve) => setTimeout(resolve, 1000)));
  const isOurs = (await readText('idUser')) === session.idUserSession;
  const isFree = (await readText(ownerOf(place))) === null;
  if (isOurs && isFree) keepMessage(place, messages.get(place));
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
 * What a member was writing or had chosen when its sheet closed is still there when it opens again,
 * until it has been sent and is to be forgotten. `start` is what it begins with.
 */
export function useUnsent<Value extends Typed>(
  place: string,
  start: Value,
): [value: Value, change: (value: Value) => void, forget: () => void] {
  const [value, setValue] = useState(() => {
    const kept = typed.get(place);
    return typeof kept === typeof start ? (kept as Value) : start;
  });
  const forget = () => {
    if (typed.delete(place)) keepTyped();
  };
  return [
    value,
    (next) => {
      setValue(next);
      if (next === start) forget();
      else typed.set(place, next);
    },
    forget,
  ];
}

export const useUnsentText = (place: string, start = '') => useUnsent<string>(place, start);
