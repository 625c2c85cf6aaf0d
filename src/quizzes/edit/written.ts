import type { Read } from '../../shared/net/shapes';
import { number, orNull, record, text } from '../../shared/net/shapes';
import { DataSong } from '../../shared/state/records';
import { fourAnswers } from '../records';

/** A question, or the song to be named, as its author writes it. */
export const Written = record({
  question: text,
  ...fourAnswers,
  /** Of the catalogue; one that lies on the phone goes with the draft's files. */
  song: orNull(DataSong),
  /** Where the extract of the latter begins, in seconds. */
  start: number,
});
export type Written = Read<typeof Written>;
