import { claim, isClaimed } from '../../platform/claim';
import { forgetFiles, keepFiles, keptFiles } from '../../platform/keptFiles';
import type { Media } from '../../platform/media.types';
import type { Sending } from '../../shared/ask/sending';
import { serviceTime } from '../../shared/basics/serviceTime';
import { sharedValue } from '../../shared/basics/sharedValue';
import { currentStay, duringStay, perStay } from '../../shared/net/session';
import type { Read } from '../../shared/net/shapes';
import { flag, list, number, numberOrNull, orNull, record, text } from '../../shared/net/shapes';
import { KeptMedia, reopened } from '../../shared/state/drafts';
import { keptList } from '../../shared/state/keptList';
import { DataSong } from '../../shared/state/records';
import { Story } from '../../shared/state/stories';
import { unsentStories } from '../../shared/state/unpublished';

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
  /** Ids of others that have come out since. */
  others: list(text),
});

export interface Made extends Read<typeof MadeStory> {
  media: Media;
  /** It is on its way. */
  sending: Sending | null;
  /** How many per cent of its video have been made smaller before that, in steps of ten. */
  preparing?: number | null;
  /** Its editor is open. */
  isOpen: boolean;
}

const keptStories = keptList(unsentStories, MadeStory);
const stories = perStay(sharedValue<readonly Made[]>([]));

export const useMade = stories.useValue;

/** A story over this picture or video, which nothing lies on yet. */
export function newStory(media: Media, fromLibrary: boolean): Made {
  const layers = { texts: [], gifs: [], poll: [], layers: 0, others: [] };
  const rest = { muted: false, music: null, sentAfter: null, sending: null, isOpen: true };
  return { key: serviceTime(), media, fromLibrary, ...layers, ...rest };
}

/** Those that may have arrived with a higher id than this, though no answer came. */
export const unsureSince = (after: number) =>
  stories
    .get()
    .filter(({ sentAfter, sending }) => sentAfter !== null && (sending || sentAfter >= after));

export function madeStory(key: number): Made | undefined {
  return stories.get().find((made) => made.key === key);
}

/** Keeps it as it is now, beside those of earlier visits. */
export async function keepStory(made: Made): Promise<void> {
  await duringStay(holdStory(made.key));
  put(made.key, made);
}

export function changeStory(key: number, fields: Partial<Made>): void {
  const made = madeStory(key);
  if (made) put(key, { ...made, ...fields });
}

/** The device keeps nothing of that. */
export function showPreparing(key: number, preparing: number | null): void {
  if (madeStory(key)?.preparing === preparing) return;
  stories.set(stories.get().map((made) => (made.key === key ? { ...made, preparing } : made)));
}

/** None of those that still wait is taken for these that have come out. */
export function setApart(...ids: string[]): void {
  const apart = <Each extends Read<typeof MadeStory>>(made: readonly Each[]) =>
    made.map((each) => ({ ...each, others: [...each.others, ...ids] }));
  stories.set(apart(stories.get()));
  void keptStories.change(apart);
}

/** It has been published, or isn't wanted any more. */
export function forgetStory(key: number): void {
  put(key, null);
  void forgetFiles(ownerOf(key));
}

/**
 * Before anything is done with one that waits: as the device has it by now. null: another tab is at
 * it, or has published it.
 */
export async function takeUp({ key, media }: Made): Promise<Made | null> {
  const isOurs = await holdStory(key);
  const kept = isOurs && (await keptStories.read()).find((story) => story.key === key);
  const now = kept ? wakened(kept, media.uri) : null;
  if (!now) {
    letGo(key);
    stories.set(withStory(stories.get(), key, null));
  }
  return now;
}

const ownerOf = (key: number) => `story ${key}`;
const isBusy = (made?: Made) => !!made && (made.isOpen || made.sending !== null);

function put(key: number, made: Made | null): void {
  stories.set(withStory(stories.get(), key, made));
  void keptStories.change((kept) => withStory(kept, key, made));
  if (made) void keepFiles(ownerOf(key), { media: made.media.uri });
  if (!isBusy(made ?? undefined)) letGo(key);
}

/** The list with a story as it is now; null: without it. */
function withStory<Each extends { key: number }>(
  list: readonly Each[],
  key: number,
  next: Each | null,
): Each[] {
  const others = list.filter((story) => story.key !== key);
  if (!next) return others;
  return others.length < list.length
    ? list.map((story) => (story.key === key ? next : story))
    : [...list, next];
}

/** Those that this tab is at. */
const held = new Map<number, ReturnType<typeof claim>>();

async function holdStory(key: number): Promise<boolean> {
  const holding = held.get(key) ?? claim(ownerOf(key));
  held.set(key, holding);
  return (await holding) !== null;
}

function letGo(key: number): void {
  void held.get(key)?.then((end) => end?.());
  held.delete(key);
}

function wakened(story: Read<typeof MadeStory>, uri?: string): Made | null {
  const media = reopened(story.media, uri);
  return media && { ...story, media, sending: null, isOpen: false };
}

/** What earlier visits left, and other tabs, as long as nobody is at it. */
export async function restoreStories(): Promise<void> {
  const stay = currentStay();
  const found: Made[] = [];
  for (const story of await keptStories.read()) {
    const { key } = story;
    if (held.has(key) || (await isClaimed(ownerOf(key)))) continue;
    const uri = madeStory(key)?.media.uri ?? (await keptFiles(ownerOf(key))).media;
    const made = wakened(story, uri);
    if (made) found.push(made);
  }
  if (stay !== currentStay()) return;
  const ours = stories.get().filter(isBusy);
  stories.set([...found.filter(({ key }) => !held.has(key)), ...ours]);
}
