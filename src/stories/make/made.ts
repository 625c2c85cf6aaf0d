import { forgetFiles, keepFiles, keptFiles } from '../../platform/keptFiles';
import type { Media } from '../../platform/media.types';
import { writeTexts } from '../../platform/storage';
import { readJSON } from '../../platform/storedJSON';
import type { Sending } from '../../shared/ask/sending';
import { sharedValues } from '../../shared/basics/sharedValue';
import { currentStay } from '../../shared/net/session';
import type { Read } from '../../shared/net/shapes';
import { flag, list, number, numberOrNull, orNull, record } from '../../shared/net/shapes';
import { KeptMedia, reopened } from '../../shared/state/drafts';
import { DataSong } from '../../shared/state/records';
import { Story } from '../../shared/state/stories';

const { texts, gifs, poll } = Story.entries;

/** A story that isn't published yet, as the device keeps it. */
const MadeStory = record({
  key: number,
  media: KeptMedia,
  /** From the member's library, not fresh from the camera. */
  fromLibrary: flag,
  muted: flag,
  music: orNull(DataSong),
  ...{ texts, gifs, poll },
  /** How many layers there have been: none gets the number of one that is gone. */
  layers: number,
  /** What `afterFailure` said when it couldn't be published. */
  sentAfter: numberOrNull,
});

export interface Made extends Read<typeof MadeStory> {
  media: Media;
  /** It is on its way. */
  sending: Sending | null;
  /** Its video is made smaller before that. */
  preparing?: boolean;
  /** Its editor is open. */
  isOpen: boolean;
}

const stories = sharedValues<readonly Made[]>();
const none: readonly Made[] = [];
/** Whoever signs in next finds nothing of it. */
const here = () => String(currentStay());
const all = () => stories.get(here()) ?? none;

export function useMade(): readonly Made[] {
  return stories.useValue(here()) ?? none;
}

/** A story over this picture or video, which nothing lies on yet. */
export function newStory(media: Media, fromLibrary: boolean): Made {
  const layers = { texts: [], gifs: [], poll: [], layers: 0 };
  const rest = { muted: false, music: null, sentAfter: null, sending: null, isOpen: true };
  return { key: Date.now(), media, fromLibrary, ...layers, ...rest };
}

export function madeStory(key: number): Made | undefined {
  return all().find((made) => made.key === key);
}

/** Keeps it as it is now, beside those of earlier visits. */
export async function keepStory(made: Made): Promise<void> {
  const stay = here();
  await restoreStories();
  if (stay === here()) put([...all().filter(({ key }) => key !== made.key), made]);
}

export function changeStory(key: number, fields: Partial<Made>): void {
  put(all().map((made) => (made.key === key ? { ...made, ...fields } : made)));
}

/** It has been published, or isn't wanted any more. */
export function forgetStory(key: number): void {
  put(all().filter((made) => made.key !== key));
  void forgetFiles(ownerOf(key));
}

const ownerOf = (key: number) => `story ${key}`;

function put(next: readonly Made[]): void {
  stories.set(here(), next);
  // Their files are found by the key, wherever they lie then.
  const kept = next.map((made) => ({ ...made, media: { ...made.media, uri: '' } }));
  void writeTexts({ unsentStories: JSON.stringify(kept) });
  for (const { key, media } of next) void keepFiles(ownerOf(key), { media: media.uri });
}

let restoring: { stay: string; done: Promise<void> } | null = null;

/** What an earlier visit left. */
export function restoreStories(): Promise<void> {
  const stay = here();
  if (restoring?.stay !== stay) restoring = { stay, done: restore(stay) };
  return restoring.done;
}

async function restore(stay: string): Promise<void> {
  const kept = list(MadeStory)(await readJSON('unsentStories')) ?? [];
  const found: Made[] = [];
  for (const story of kept) {
    const media = reopened(story.media, (await keptFiles(ownerOf(story.key))).media);
    if (media) found.push({ ...story, media, sending: null, isOpen: false });
  }
  stories.set(stay, found);
}
