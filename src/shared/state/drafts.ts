import type { Read } from '../net/shapes';
import {
  byKind,
  kind,
  list,
  number,
  numberOrNull,
  oneOf,
  orNull,
  otherwise,
  record,
  text,
} from '../net/shapes';
import type { Id } from './ids';
import { sameId } from './ids';
import { Answers, Opinion, Poll, PollPhotos } from './records';
import { defineSlice } from './slice';

/** What members have written and not sent yet, as the device keeps it from one visit to the next. */

const file = { uri: text, name: text, type: text };

/** The addresses of files hold for one visit: see `reopened`. */
export const KeptMedia = orNull(record({ ...file, width: number, height: number }));
export const KeptClip = orNull(record({ ...file, milliseconds: number }));
export const KeptGif = orNull(
  record({ id: text, title: text, url: text, preview: text, ratio: number }),
);

/** The same file where it lies now; null when the device no longer has it. */
export function reopened<File extends { uri: string }>(file: File | null, uri?: string) {
  return file && uri ? { ...file, uri } : null;
}

/** What a post is answered with: a pair of emojis, or a bar that carries a single one. */
const Reaction = record({
  kind: kind('pair', 'bar'),
  /** The number of the pack or of the emoji; 0: thumbs. */
  chosen: number,
});

/** A content that isn't published yet. */
export const Draft = record({
  tempID: number,
  typeContent: kind('poll', 'poll_photos', 'opinion', 'question'),
  subject: text,
  ...Answers.entries,
  /** `open`: public too, without the member having said so. */
  visibility: oneOf(['open', 'public', 'private', 'anonymous'], 'open'),
  duration: oneOf(['0', 'day', 'week', 'month'], '0'),
  /** Id of one of the member's colours; 0: none. */
  color: number,
  reaction: otherwise<Read<typeof Reaction>>(orNull(Reaction), { kind: 'pair', chosen: 0 }),
  photosNumber: number,
  photos: list(KeptMedia),
  media: KeptMedia,
  voice: KeptClip,
  gif: KeptGif,
  /** The content that it continues. */
  continued: orNull(
    byKind('typeContent', { poll: Poll, poll_photos: PollPhotos, opinion: Opinion }),
  ),
  /** Of an attempt to publish it that had no answer: the highest id there before. */
  sentAfter: numberOrNull,
});
export type Draft = Read<typeof Draft>;

interface ContentsState {
  /** Newest first. */
  dataDrawContents: Draft[];
}

const initial = (): ContentsState => ({ dataDrawContents: [] });

export const contentsReducer = defineSlice(
  initial,
  { SET_DRAW_CONTENTS: 'dataDrawContents' },
  {
    ADD_DRAW_CONTENT: (state, { value }: { value: Draft }): ContentsState => ({
      dataDrawContents: [value, ...state.dataDrawContents],
    }),
    DELETE_DRAW_CONTENT: (state, { value }: { value: Id }): ContentsState => ({
      dataDrawContents: state.dataDrawContents.filter((draft) => !sameId(draft.tempID, value)),
    }),
  },
);
